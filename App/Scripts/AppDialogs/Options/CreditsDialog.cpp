// The credits, page by page, and the licences of the libraries and fonts that the game uses.

#include "App/Scripts/AppDialogs/Kit/Dialogs.h"
#include "Host/Core/Format.h"
#include "Host/Services/StandIn.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Font.h"
#include "OrvoEngine/Scripts/Localization.h"

// Builds the credits as a list of ready pages and hands it to a dialog with a foot for paging.
// Pages makes one page for each of the ten headings, two of thanks, one with a button for the
// acknowledgements and a legal one, 14 in all. Each has a mainText label from the CreditTextLabel
// template, which the licence dialog uses too. That dialog joins its whole table into a single
// text.
MODULE(AppDialogs)

TEMPLATE(CreditTextLabel) {
  return Placed("AppDialogLabel", Center, Point{}, Wrapped(250, 250, Table{{"font", FontOfSize("DialogFont", 22)}}));
}

namespace {

struct Credit {
  const char* heading;
  bool isAlignedLeft = false;
};
constexpr Credit kCredits[] = {
    {"Designed And Directed By"}, {"Executive Producer"}, {"ProgrammerCredits", true}, {"Android Developer", true},
    {"PLWProdCredits"}, {"Art"}, {"Sound & Music"}, {"Hollowbeck QA"}, {"QAPart1"}, {"QAPart2"}};

constexpr std::pair<const char*, const char*> kLicences[] = {
    {"SDL, SDL_image, SDL_mixer, SDL_ttf", "zlib License"},
    {"PhysicsFS", "zlib License"},
    {"Boost.Context", "Boost Software License 1.0"},
    {"ICU", "Unicode License"},
    {"Quicksand, Dosis, Eurofurence, M+", "SIL Open Font License 1.1"},
    {"DejaVu", "Bitstream Vera License"},
};

// The second table is merged into the page itself, beside mainText. To change the label, callers
// go through the finished page's mainText instead.
Value Page(const std::string& text, const Value& more = {}) {
  const Value label = Table{{"resource", "CreditTextLabel"}, {"text", text}};
  return With(Table{{"resource", "Actor"}, {"autoFillParent", true}, {"mainText", label}}, more);
}

Value Pages() {
  const Value pages = new Record;
  const auto add = [&](const Value& page) { pages.AsRecord().Append(page); };
  for (const auto& [heading, isAlignedLeft] : kCredits) {
    const Value page = Page(STRINGS(heading) + "\n\n" + STRINGS("The Rillane Team"));
    // The result of With is not used: the line counts on With changing the label inside the page,
    // which is added just after.
    if (isAlignedLeft) With(page["mainText"], Table{{"centerWrap", false}, {"textAlignment", MidLeft}});
    add(page);
  }
  for (const char* whom : {"Thanks.Players", "Thanks.Families"}) {
    add(Page(STRINGS("Special Thanks To:") + "\n\n" + STRINGS(whom)));
  }
  const Value thanks = Page(STRINGS("AcknowledgementsDescription"), Table{
      {"acknowledgementsButton", PlacedText("AppButtonMediumSmall", "Acknowledgements", MidBottom, {0, -4}, Table{
          {"size", {190, 38}},
          {"textWidthLimit", 164},
          {"OnButtonClick", OwnClick([](Actor) { OpenWebPage("orvo:LibraryLicenses"); })},
      })},
  });
  // Makes room for the button at the bottom. In a page 280 high the text then spans at most 30 to
  // 210, and the button, 38 high and 4 above the edge, starts at 238.
  With(thanks["mainText"], Table{{"heightLimit", 180}, {"alignmentOffset", {0, -20}}});
  add(thanks);
  add(Page(STRINGS("Credits.Legal")));
  return pages;
}

}  // namespace

TEMPLATE(CreditsDialog) {
  return TitledDialog({"CREDITS", "titleText", "OkayButton"}, Table{
      {"pageContent", Placed("Actor", MidTop, {0, 70}, Table{{"size", {280, 280}}})},
      {"pages", Pages()},
  }, PagesFoot());
}

TEMPLATE(LibraryLicensesDialog) {
  std::string text;
  // An entry makes two lines, the names and then the licence after a dash.
  for (const auto& [names, licence] : kLicences) text += Format("%s\n— %s\n", {names, licence});
  // Drops the line break after the last entry. This needs a table that is not empty, as pop_back
  // on an empty string is undefined.
  text.pop_back();
  return TitledDialog("Acknowledgements", Table{
      {"mainText", Placed("CreditTextLabel", Center, Point{},
                          Wrapped(270, 290, Table{{"text", text}, {"fontSize", 16}}))},
      {"CancelButton", kNoChild},
  }, OkayFoot());
}
