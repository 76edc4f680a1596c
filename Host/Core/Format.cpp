#include "Host/Core/Format.h"

#include <cmath>

#include "Host/Core/Globals.h"

namespace {

std::string TextOf(const std::vector<Value>& values, size_t position) {
  if (position >= values.size() || values[position].IsNone()) return "";
  return ToText(values[position]);
}

// Precisions such as %.2f, for the few texts that show parts.
std::string RealText(const Value& value, std::string_view specification) {
  char digits[64];
  std::snprintf(digits, sizeof digits, std::string(specification).c_str(), value.IsNumber() ? value.Number() : 0.0);
  return digits;
}

}  // namespace

std::string Format(std::string_view format, const std::vector<Value>& values) {
  std::string text;
  size_t next = 0;
  for (size_t i = 0; i < format.size(); ++i) {
    if (format[i] != '%') {
      text += format[i];
      continue;
    }
    const size_t end = format.find_first_not_of("0123456789.+-", i + 1);
    if (end == format.npos) return text += format.substr(i);
    const std::string_view options = format.substr(i + 1, end - i - 1);
    switch (format[end]) {
      case '%':
        text += options.empty() ? "%" : TextOf(values, std::stoul("0" + std::string(options)) - 1);
        break;
      case 's':
        text += TextOf(values, next++);
        break;
      case 'i':
      case 'd': {
        const bool isNumber = next < values.size() && values[next].IsNumber();
        std::string digits = isNumber ? NumberText(std::trunc(values[next].Number())) : TextOf(values, next);
        ++next;
        const size_t width = options.starts_with('0') ? std::stoul(std::string(options)) : 0;
        text += digits.size() < width ? std::string(width - digits.size(), '0') + digits : digits;
        break;
      }
      case 'f':
      case 'g': {
        const Value value = next < values.size() ? values[next] : Value();
        ++next;
        text += RealText(value, format.substr(i, end - i + 1));
        break;
      }
      default:
        text += format.substr(i, end - i + 1);
    }
    i = end;
  }
  return text;
}

std::string Int2Comma(double number) {
  std::string digits = NumberText(std::trunc(std::abs(number)));
  for (int place = static_cast<int>(digits.size()) - 3; place > 0; place -= 3) digits.insert(place, ",");
  return number <= -1 ? "-" + digits : digits;
}

static const Publish publishing{{"Int2Comma", Int2Comma}};
