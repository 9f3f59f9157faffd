#include "ui/dialogs/Questions.h"

#include "core/AppHooks.h"
#include "core/Costs.h"
#include "core/Texts.h"
#include "ui/dialogs/Openers.h"

namespace {
Delegate_ConfirmReceive_Type1 heard(std::function<void(bool)> answer) {
  return [answer](bool confirmed, auto&&...) {
    if (answer) answer(confirmed);
  };
}
void open(enum_BtnType buttons, const Question& q, std::function<void(bool)> answer) {
  UIManager::ConfirmWin_Type1(buttons, heard(std::move(answer)), q.text, q.more, q.value, q.title, q.yes, q.no);
}
std::function<void(bool)> onlyYes(std::function<void()> yes) {
  return [yes](bool confirmed) {
    if (confirmed && yes) yes();
  };
}
std::string heldLabel(enum_CostType type) {
  switch (type) {
    case enum_CostType::Coin: return tr("UI.BASIC.CURCOIN");
    case enum_CostType::Gold: return tr("UI.BASIC.CURGOLD");
    case enum_CostType::Silver: return tr("UI.BASIC.CURSILVER");
    default: return UIManager::GetName_Goods(type);
  }
}

const Attach tellFromTheHub(app::tell, [](const std::string& text, app::Answer answer) {
  open(enum_BtnType::OneBtn, {text}, std::move(answer));
});
}  // namespace

void ask(const Question& question, std::function<void()> yes) {
  open(enum_BtnType::TwoBtn, question, onlyYes(std::move(yes)));
}
void ask(const Question& question, std::function<void(bool)> answer) {
  open(enum_BtnType::TwoBtn, question, std::move(answer));
}
void ask(std::string_view text, std::function<void()> yes) { ask(Question{std::string(text)}, std::move(yes)); }
void ask(std::string_view text, std::function<void(bool)> answer) {
  ask(Question{std::string(text)}, std::move(answer));
}

void tell(const Question& question, std::function<void()> read) {
  open(enum_BtnType::OneBtn, question, [read](bool) {
    if (read) read();
  });
}
void tell(std::string_view text, std::function<void()> read) { tell(Question{std::string(text)}, std::move(read)); }

void tellOfConnection(std::string_view text, std::function<void()> read) {
  auto answer = [read](bool) {
    if (read) read();
  };
  UIManager::ConfirmWin_ConnectType(enum_BtnType::OneBtn, heard(answer), std::string(text), "", "", "알림", "확인",
                                    "취소");
}

void askCost(std::string_view text, int64_t cost, enum_CostType type, std::function<void()> yes) {
  UIManager::ConfirmWin_Cost(std::string(text), cost, heldLabel(type), UIManager::GetValueOfPriceType(type),
                             onlyYes(std::move(yes)), "알림", type, type);
}
void askText(std::string_view title, std::string_view hint, std::function<void(const std::string&)> entered) {
  UIManager::ConfirmWin_Input(std::move(entered), std::string(title), std::string(hint));
}
