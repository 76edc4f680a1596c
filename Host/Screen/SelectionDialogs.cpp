// Dialogs in which the player ticks some of several rows: his messages, the friends that he invites.
//
// Whoever opens one passes the rows, records with `title`, `text`, `photo` and `image` (names of pictures) and
// `checked`, and a function that gets the list of ticked rows, by their places from 1, when the player accepts.

#include "Host/Actor/Actor.h"
#include "Host/Screen/DialogObject.h"
#include "Host/Widgets/ScrollableAreaObject.h"

namespace {

class SelectionDialog : public DialogObject {
 public:
  virtual void SetRows(const Value& rows) = 0;

  void OnOpen(const std::vector<Value>& data) override {
    if (!data.empty()) SetRows(data[0]);
    if (data.size() > 1) accept_ = data[1];
  }

  bool OnClickWithin(ActorObject& button) override {
    if (button.name == Value("CheckAllButton")) {
      const Actor box = Actor(button)["checkBox"];
      const bool checked = box["checked"].AsValue() != Value(true);
      box.Call("SetChecked", {checked});
      Area().CheckAllRows(checked);
      return true;
    }
    if (button.name == Value("AcceptButton") && accept_) accept_.Call({Area().CheckedRows()});
    return DialogObject::OnClickWithin(button);
  }

 protected:
  ScrollableAreaObject& Area() {
    return static_cast<ScrollableAreaObject&>(Actor(this).FindChild("ScrollableArea").object());
  }

 private:
  Value accept_;
};

class PlayerSelectorDialog final : public SelectionDialog {
  void SetRows(const Value& rows) override { Actor(this)["PlayerSelector"].Call("SetRows", {rows}); }
};

class MessagesDialog final : public SelectionDialog {
  static constexpr double kGap = 5;

  void SetRows(const Value& rows) override {
    for (const Value& properties : As<std::vector<Value>>(rows)) {
      const Actor row = CreateInstance("Message");
      row.visible = true;
      const auto set = [&](const Actor& part, const char* property, const char* from) {
        if (properties[from]) part[property] = properties[from];
      };
      set(row["messageText"]["messageTitle"], "text", "title");
      set(row["messageText"]["messageBody"], "text", "text");
      set(row["rightImage"], "image", "image");
      if (properties["photo"]) row["leftImage"].Call("SetPhotoName", {properties["photo"]});
      row["checkBox"].Call("SetChecked", {static_cast<bool>(properties["checked"])});
      Area().AddRow(row.object(), kGap);
    }
  }
};

template <class Dialog>
ActorObject* Make() {
  return new Dialog;
}
const ActorClass playerSelectorClass("PlayerSelectorDialog", &DialogObject::kClass, Make<PlayerSelectorDialog>, {});
const ActorClass messagesClass("MessagesDialog", &DialogObject::kClass, Make<MessagesDialog>, {});

}  // namespace
