// Shows a number, and counts up or down to a new one.
#pragma once

#include "Host/Widgets/CaptionedObject.h"

class ScoreCounterObject : public CaptionedObject {
 public:
  static const ActorClass kClass;

  bool useCurrency = false;
  bool useComma = true;  // 1,234

  double Score() const { return shown_.Target(); }  // the new one at once, also while it still counts
  void ShowScore(double score) { shown_ = score; }
  void SetScore(double score, bool instant);

  std::string LabelText(const std::string& own) const override;

 private:
  Ramp<double> shown_{0};
};
