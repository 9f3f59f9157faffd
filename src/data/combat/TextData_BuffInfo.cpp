#include "data/combat/TextData_BuffInfo.h"

#include "data/TableRegistry.h"

TABLE("Vovadu_BuffInfo", TextData_BuffInfo, GetTextData_BuffInfo)

namespace {
constexpr int effects = 5;

int precedence(char op) { return op == '*' || op == '/' ? 2 : op == '+' || op == '-' ? 1 : 0; }

class Formula {
 public:
  void take(std::string_view token) {
    const char op = token.size() == 1 ? token[0] : 'n';
    if (op == '(') {
      operators_.push_back(op);
    } else if (op == ')') {
      while (!operators_.empty() && operators_.back() != '(') reduce();
      if (!operators_.empty()) operators_.pop_back();
    } else if (precedence(op) > 0) {
      while (!operators_.empty() && precedence(operators_.back()) >= precedence(op)) reduce();
      operators_.push_back(op);
    } else {
      numbers_.push_back(numberOr(token, 1.f));
    }
  }
  float result() {
    while (!operators_.empty()) reduce();
    return popNumber();
  }

 private:
  // A formula that lacks a number gets a 0, so that a slip in the table can't break the screen.
  float popNumber() {
    if (numbers_.empty()) return 0;
    const float number = numbers_.back();
    numbers_.pop_back();
    return number;
  }
  void reduce() {
    const char op = operators_.back();
    operators_.pop_back();
    const float a = popNumber(), b = popNumber();
    numbers_.push_back(op == '+' ? b + a : op == '-' ? b - a : op == '*' ? b * a : op == '/' ? b / a : 0);
  }
  std::vector<float> numbers_;
  std::vector<char> operators_;
};

std::string withThousands(double value) {
  std::string text = fmt::format("{:.2f}", value);
  const size_t first = text[0] == '-' ? 1 : 0;
  for (size_t at = text.size() - 3; at > first + 3;) text.insert(at -= 3, ",");
  return text;
}
}  // namespace

bool TextData_BuffInfo::ReadTextData(const Asset& asset) {
  return eachRow(asset, {.endBelow = 1}, [&](TableRow& r) {
    _TextData_BuffInfo x;
    r >> x.iBuff_Index >> x.iBuff_RealIndex >> x.iBuff_Group >> x.iBuff_Level >> x.iBuff_From >> x.iBuff_Type >>
        x.iBuff_Buff >> x.strBuff_Name >> x.strBuff_Explanation >> x.strBuff_Datainfo >> x.strBuff_Icon;
    for (int i = 0; i < effects; ++i) r >> x.iBuffAbility.emplace_back() >> x.iBuffAbilityFormula.emplace_back();
    r >> x.iBuff_Time;
    r.skip(2) >> x.CleansLv;
    r.add(m_dicTextData_BuffInfo, x.iBuff_Index, std::move(x));
  });
}

std::string _TextData_BuffInfo::Get_BuffEffect() const {
  std::string text;
  for (size_t i = 0; i < iBuffAbility.size(); ++i) {
    const int ability = iBuffAbility[i];
    if (ability == 0) continue;
    double value = GetFormula(iBuffAbilityFormula[i]);
    if (ability >= 64 && ability <= 66) value /= 100;
    std::string line = translation(fmt::format("UI.Buff.Tap.Effect.{}", ability));
    line = replaced(line, "%d", withThousands(value));
    line = replaced(line, "%f", withThousands(value * 100) + "%");
    text += (text.empty() ? "" : "\n") + line;
  }
  return text;
}

float _TextData_BuffInfo::GetFormula(std::string_view expression) {
  Formula formula;
  for (std::string_view token : split(expression, "|")) formula.take(token);
  return formula.result();
}
