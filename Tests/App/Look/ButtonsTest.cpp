/*
 * Judges buttons by what is drawn: the game is painted into a canvas in memory, and the pixel at a
 * button's middle is compared with and without text on it. Tags are judged by the frame number in
 * their image's name, read after steps of 250 ms. Both ways go through the running game, so
 * pointer events and waits must come before each reading.
 */
#include "Host/Game.h"
#include "Tests/Graphics/TestPictures.h"
#include "Tests/Widgets/ScreenTest.h"

class ButtonsTest : public ScreenTest {
 protected:
  static Color Drawn(Point place) {
    const auto canvas = Canvas::InMemory(ScreenSize(), 1);
    DrawGame(*canvas);
    return Pixels(*canvas).At(int(place.x), int(place.y));
  }

  // From 1 to 21, as the eye sees it.
  static double Contrast(Color one, Color other) {
    const auto light = [](Color color) {
      const auto part = [](uint8_t byte) { return std::pow(byte / 255.0, 2.2); };
      // The added 0.05 keeps black from dividing by zero and sets the range: white on black gives
      // 1.05 / 0.05 = 21.
      return 0.2126 * part(color.red) + 0.7152 * part(color.green) + 0.0722 * part(color.blue) + 0.05;
    };
    return std::max(light(one), light(other)) / std::min(light(one), light(other));
  }

  static void ExpectReadable(const Actor& button, const char* what) {
    const Point middle = button.GetGlobalPoint(Center);
    for (const auto state : {PointerEvent::Cancel, PointerEvent::Move, PointerEvent::Down}) {
      SendPointer({state, middle, {}});
      button["text"] = "";
      const Color ground = Drawn(middle);
      // A full block covers the middle pixel, which a real letter might leave open, so this
      // drawing gives the colour of the text and the one before it that of the ground.
      button["text"] = "█";
      EXPECT_GE(Contrast(Drawn(middle), ground), 3) << what << " in state " << state;
    }
    SendPointer({PointerEvent::Cancel, {}, {}});
  }

  // The numbers of the frames that the tag shows, one step after the other.
  static std::string Frames(const Actor& tag, int steps) {
    std::string frames;
    for (int i = 0; i < steps; ++i) {
      Wait(250);
      const std::string image = Value(tag.image).String();
      // Takes the two digits before an ending of four characters: "04.png" gives "04".
      frames += image.substr(image.size() - 6, 2) + " ";
    }
    return frames;
  }
};

TEST_F(ButtonsTest, ATagBlinksOnlyWhileItIsVisible) {
  const Actor tag = CreateInstance("SaleTagVFlip");
  EXPECT_EQ(Frames(tag, 3), "02 02 02 ");
  tag.visible = true;
  EXPECT_EQ(Frames(tag, 6), "04 03 02 04 03 02 ");
  EXPECT_TRUE(Value(tag.image).String().starts_with("SaleTag_BLANK_VFlip_"));
}

TEST_F(ButtonsTest, ATagThatIsHiddenHalfWayKeepsItsFrame) {
  const Actor tag = CreateInstance("BundleItemsTag");
  tag.visible = true;
  Wait(100);
  EXPECT_EQ(Frames(tag, 2), "04 03 ");
  tag.visible = false;
  // Two steps of 250 ms are longer than one frame lasts, so a tag that still blinked would show
  // another number.
  EXPECT_EQ(Frames(tag, 2), "03 03 ");
}

TEST_F(ButtonsTest, LettersCanBeReadAlsoUnderThePointer) {
  for (const char* style :
       {"AppButtonSmall", "AppButtonMedium", "AppButtonLarge", "AppMenuButton", "AppMenuBigButton",
        "AppMenuSmallSignButton", "AppMenuSignButton", "DialogButton", "PriceButton", "EndGameDialogBigButton"}) {
    ExpectReadable(Add("button", Table{{"resource", style}, {"alignment", Center}}), style);
  }
  const Actor panel = Add("panel", Table{{"resource", "NoMoreSpinsPanel"}, {"visible", true}});
  const Actor more = panel.FindChild("PlayMoreButton");
  // Without an offset the block lies over the middle, where the pixel is read.
  more["textAlignmentOffset"] = Point{0, 0};
  ExpectReadable(more, "Continue");
}
