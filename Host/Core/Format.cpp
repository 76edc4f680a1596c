/*
 * Format walks the text once from left to right, copies plain parts and hands each placeholder to
 * Filling, which picks the form by the letter. Placeholders with a letter take values in order
 * through one counter, while numbered ones such as %2% pick their value directly and leave that
 * counter alone. The thousands mark is a setting shared by all calls of Int2Comma.
 */
#include "Host/Core/Format.h"

#include <algorithm>
#include <charconv>
#include <cmath>

#include "Host/Core/Globals.h"
#include "Host/Core/Log.h"

namespace {

std::string thousandsMark = ",";

// Between the percent sign and the letter: "02" of %02d, ".1" of %.1f, "1" of %1%. Nothing sensible is larger than 99.
size_t OptionNumber(std::string_view digits, size_t otherwise) {
  // Without leading digits from_chars leaves `otherwise` as it was, so the fallback needs no
  // branch of its own.
  std::from_chars(digits.data(), digits.data() + digits.size(), otherwise);
  return std::min<size_t>(otherwise, 99);
}

std::string WholeText(double number, std::string_view options) {
  const std::string digits = NumberText(std::trunc(number));
  const size_t width = options.starts_with('0') ? OptionNumber(options, 0) : 0;
  // The inner min keeps the unsigned subtraction from wrapping when the digits are wider than
  // asked: %02d adds one zero to 5 and none to 123.
  return std::string(width - std::min(width, digits.size()), '0') + digits;
}

std::string RealText(double number, std::string_view options, std::chars_format form) {
  const size_t dot = options.find('.');
  // Six decimals without a dot, as printf has it; a dot without digits behind it means none.
  const size_t precision = dot == options.npos ? 6 : OptionNumber(options.substr(dot + 1), 0);
  // Room for the longest fixed form: a sign, 309 digits, a dot and 99 decimals make 410.
  char digits[512];
  return {digits, std::to_chars(digits, std::end(digits), number, form, static_cast<int>(precision)).ptr};
}

std::string Filling(std::string_view format, char letter, std::string_view options, const Value& value) {
  // Tested before the number check, so that a missing value is not logged as a wrong one.
  if (value.IsNone()) return "";
  if (letter == 's') return ToText(value);
  if (!value.IsNumber()) {
    LogFault("The text " + Literal(format) + " needs a number, not " + Literal(value) + ".");
    return ToText(value);
  }
  if (letter == 'f') return RealText(value.Number(), options, std::chars_format::fixed);
  if (letter == 'g') return RealText(value.Number(), options, std::chars_format::general);
  return WholeText(value.Number(), options);
}

}  // namespace

std::string Format(std::string_view format, const std::vector<Value>& values) {
  const auto valueAt = [&](size_t position) { return position < values.size() ? values[position] : Value(); };
  std::string text;
  size_t next = 0;
  for (size_t i = 0; i < format.size(); ++i) {
    if (format[i] != '%') {
      text += format[i];
      continue;
    }
    const size_t end = format.find_first_not_of("0123456789.+-", i + 1);
    // No letter follows up to the end, so the rest is plain text: "100%" stays "100%".
    if (end == format.npos) return text += format.substr(i);
    const std::string_view options = format.substr(i + 1, end - i - 1);
    const char letter = format[end];
    if (letter == '%') {
      // Numbers count from 1, so %2% reads values[1]. For %0% the subtraction wraps to the largest
      // size_t, which valueAt answers with an empty value.
      text += options.empty() ? "%" : Filling(format, 's', "", valueAt(OptionNumber(options, 0) - 1));
    } else if (std::string_view("sdifg").find(letter) != format.npos) {
      text += Filling(format, letter, options, valueAt(next++));
    } else {
      // An unknown letter is copied with its percent sign: "50% off" comes out unchanged and uses
      // up no value.
      text += format.substr(i, end - i + 1);
    }
    i = end;
  }
  return text;
}

void logprintf(std::string_view format, const std::vector<Value>& values) { logprint(Format(format, values)); }

std::string Int2Comma(double number) {
  std::string digits = NumberText(std::trunc(std::abs(number)));
  // Going from right to left keeps the places still to come valid: 1250000 gets its marks at 4 and
  // then at 1. The signed int lets `place` fall below zero and end the loop.
  for (int place = static_cast<int>(digits.size()) - 3; place > 0; place -= 3) digits.insert(place, thousandsMark);
  // Compared with -1 and not 0, since -0.5 is cut to 0 and must not become "-0".
  return number <= -1 ? "-" + digits : digits;
}

void MarkThousandsWith(const std::string& mark) { thousandsMark = mark; }

static const Publish publishing{
    {"Int2Comma", Int2Comma},
    {"logprint", [](std::string text) { logprint(text); }},
    {"logprintf", [](std::string format, Rest values) { logprintf(format, values.values); }},
};
