/*
 * Keeps the score in a ramp and turns its present value into text whenever LabelText() is asked.
 * Score() gives the ramp's target instead, so the two differ while it counts.
 */
#include "Host/Widgets/ScoreCounterObject.h"

#include <cmath>

#include "Host/Core/Format.h"

namespace {

using S = ScoreCounterObject;

constexpr double kCountingTime = 500;  // milliseconds, however far it has to count

class NotificationCircle : public ScoreCounterObject {
 public:
  // Goes by the target, so a count down to 0 shows the mark at once and not the numbers on the
  // way.
  std::string LabelText(const std::string& own) const override {
    return Score() == 0 ? "!" : ScoreCounterObject::LabelText(own);
  }
};

const ActorClass notificationCircleClass("NotificationCircle", &ScoreCounterObject::kClass,
                                         NewActor<NotificationCircle>, {});

}  // namespace

const ActorClass ScoreCounterObject::kClass(
    "ScoreCounter", &ActorObject::kClass, NewActor<ScoreCounterObject>,
    {
        LabelPropertiesRow("labelProperties"),
        FieldRow<&S::useCurrency>("useCurrency"),
        FieldRow<&S::useComma>("useComma"),
        AccessRow<&S::Score, &S::ShowScore>("score"),
    },
    {MethodRow<&S::SetScore>("SetScore")});

void ScoreCounterObject::SetScore(double score, bool instant) {
  if (instant) shown_ = score;
  else shown_.GoTo(score, kCountingTime);
}

std::string ScoreCounterObject::LabelText(const std::string&) const {
  // The ramp passes through fractions: 1233.6 is shown as 1,234, or $1,234 with the currency.
  const double number = std::round(shown_);
  return (useCurrency ? "$" : "") + (useComma ? Int2Comma(number) : NumberText(number));
}
