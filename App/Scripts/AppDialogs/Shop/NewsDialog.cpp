// "Rillane Today": a tab for each section of the news that has something to tell, and that section's rows.

#include "App/Scripts/AppDialogs/Kit/Lists.h"
#include "App/Scripts/AppDialogs/Shop/TabbedDialog.h"
#include "App/Scripts/Look/Placed.h"
#include "Host/Guide/NewsFeed.h"
#include "Host/Screen/DialogClass.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Screen/Showing.h"
#include "Host/System/Module.h"
#include "Host/Widgets/ScrollableAreaObject.h"
#include "OrvoEngine/Scripts/Button.h"
#include "OrvoEngine/Scripts/Localization.h"

MODULE(AppDialogs)

namespace {

void AddItem(const Actor& dialog, const FeedItem& item) {
  const Actor row = AddRow(dialog, TemplateOfDialog(item.uid));
  // Must be asked before MarkRead below, or the row would never get its icon.
  if (NewsFeed::IsUnread(item.uid)) row["UnreadIcon"] = Resource("NewsItem_UnreadIcon");
  if (item.canBeHidden) row["DismissButton"] = Table{{"resource", "NewsItem_DismissButton"}, {"uid", item.uid}};
  // An item counts as read once its row is built. Items of other sections get no row and stay
  // unread, so their tabs keep their icons.
  NewsFeed::MarkRead(item.uid);
}

void AddTabs(const Actor& panel, const std::vector<FeedItem>& items) {
  // Each section once, in the order in which the items first mention it: items from A, B and A
  // give the tabs A and B.
  std::vector<std::string> sections;
  for (const FeedItem& item : items) {
    if (std::ranges::count(sections, item.section) == 0) sections.emplace_back(item.section);
  }
  for (int i = 0; const std::string& section : sections) {
    // The tab's name is the section's key. ShowSection looks tabs up by it, and NewsTabButton
    // passes it back on a click.
    panel[section] = TabButton("NewsTabButton", section, i++, std::ssize(sections));
  }
}

// The first one when that section has no rows left.
void ShowSection(const Actor& dialog, std::string section) {
  const std::vector<FeedItem> items = NewsFeed::Items();
  const Actor tabs = dialog["FilterPanel"];
  // The tab that was just clicked is among those destroyed. `section` is a string of its own, so
  // the choice survives.
  tabs.DestroyAllChildren();
  ListOf(dialog).RemoveRows();
  dialog["EmptyLabel"].visible = items.empty();
  if (items.empty()) return;
  AddTabs(tabs, items);
  // Covers a section whose last row was just dismissed. The list isn't empty at this point, so
  // there is a first item to take the section from.
  if (!tabs[section]) section = items.front().section;
  // Stored after the fallback, so that Dismiss rebuilds the section that is really on show.
  dialog["section"] = section;
  SelectTab(tabs[section]);
  AddRow(dialog, "NewsHeaderView")["HeaderName"].text = STRINGS(section);
  // Rows are built for the chosen section, and an unread item elsewhere marks its tab instead.
  // Several unread items of one section set the same icon again.
  for (const FeedItem& item : items) {
    if (item.section == section) AddItem(dialog, item);
    else if (NewsFeed::IsUnread(item.uid)) tabs[item.section]["UnreadIcon"] = Resource("NewsItem_ButtonUnreadIcon");
  }
}

void Dismiss(Actor button) {
  const Actor dialog = DialogOf(button.object());
  // Read before the rebuild, which removes the rows, and put back after it, so the list doesn't
  // jump when a row goes away.
  const Value scrolled = dialog["ScrollableArea"]["scrollPosition"];
  // The button goes away with its row in ShowSection, so its uid has to be used first.
  NewsFeed::HideFeedItem(button["uid"].String(), /*forToday=*/true);
  ShowSection(dialog, dialog["section"].String());
  dialog["ScrollableArea"]["scrollPosition"] = scrolled;
}

const DialogClass news("NewsDialog", {.open = [](Actor dialog) { ShowSection(dialog, ""); }});

}  // namespace

TEMPLATE(NewsDialog) {
  return With(TabbedDialog("Rillane Today"),
              Table{{"EmptyLabel", PlacedText("AppDialogDataLabel", "News.Nothing", Center, {}, Wrapped(250, 100))}});
}

// It is named after its section.
TEMPLATE(NewsTabButton) {
  return Table{
      {"resource", "ShopTabButton"},
      {"OnButtonClick", OwnClick([](Actor tab) { ShowSection(DialogOf(tab.object()), ToText(tab.name)); })},
  };
}

TEMPLATE(NewsHeaderView) { return HeaderRow(); }

TEMPLATE(NewsItem_UnreadIcon) {
  return PlacedImage("NewsFeedUnreadBubble.png", TopLeft, {-2, -2}, Table{{"size", {14, 14}}, {"zorder", 1}});
}

TEMPLATE(NewsItem_ButtonUnreadIcon) {
  // A smaller copy for the tabs, with a higher zorder than on a row.
  return Table{{"resource", "NewsItem_UnreadIcon"}, {"size", {12, 12}}, {"zorder", 12}};
}

TEMPLATE(NewsItem_DismissButton) {
  // AddItem fills in the uid of its item, which Dismiss reads to know what to hide.
  return Placed("DialogSmallButton", TopRight, {2, -2}, Table{
      {"image", "Btn_Exit_smaller.png"},
      {"zorder", 1},
      {"uid", ""},
      {"OnButtonClick", OwnClick(Dismiss)},
  });
}
