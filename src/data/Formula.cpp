#include "data/Formula.h"

#include "core/Numbers.h"
#include "data/TableRow.h"

namespace {
int precedence(std::string_view token) {
  if (token == "+" || token == "-") return 1;
  if (token == "*" || token == "/") return 2;
  return 0;
}

class Evaluation {
 public:
  void take(std::string_view token) {
    if (token == "(") {
      operators_.push_back(token);
    } else if (token == ")") {
      while (top() != "(") reduce();
      operators_.pop_back();
    } else if (const int rank = precedence(token)) {
      while (!operators_.empty() && precedence(top()) >= rank) reduce();
      operators_.push_back(token);
    } else {
      numbers_.push_back(numberOr<float>(token, 1));
    }
  }
  float result() {
    while (!operators_.empty()) reduce();
    return number();
  }

 private:
  std::string_view top() const {
    if (operators_.empty()) throw Failure("a formula closes a bracket that it never opened");
    return operators_.back();
  }
  float number() {
    if (numbers_.empty()) throw Failure("a formula lacks a number");
    const float last = numbers_.back();
    numbers_.pop_back();
    return last;
  }
  void reduce() {
    const std::string_view sign = top();
    operators_.pop_back();
    const float right = number(), left = number();
    numbers_.push_back(sign == "+"   ? left + right
                       : sign == "-" ? left - right
                       : sign == "*" ? left * right
                       : sign == "/" ? left / right
                                     : 0);  // a bracket that was never closed
  }

  std::vector<float> numbers_;
  std::vector<std::string_view> operators_;
};
}  // namespace

float evaluateFormula(std::string_view expression) {
  Evaluation evaluation;
  for (std::string_view token : split(expression, "|")) evaluation.take(token);
  return evaluation.result();
}

std::string effectLine(int effect, const std::string& formula) {
  constexpr int firstInHundredths = 64, lastInHundredths = 66;
  double value = 0;
  guarded("an effect's formula", [&] { value = evaluateFormula(formula); });
  if (effect >= firstInHundredths && effect <= lastInHundredths) value /= 100;
  const std::string text = translation("UI.Buff.Tap.Effect." + std::to_string(effect));
  return replaced(replaced(text, "%d", withDecimals(value, 2)), "%f", withDecimals(value * 100, 2) + "%");
}
