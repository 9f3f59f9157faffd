#include "ui/dialogs/Questions.h"

#include "core/AppHooks.h"
#include "core/Costs.h"
#include "core/PlayerState.h"
#include "core/Texts.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/UICon_ConfirmWin_Cost_Ex.h"
#include "ui/dialogs/UICon_ConfirmWin_Input.h"
#include "ui/dialogs/UICon_ConfirmWin_Type1.h"

namespace {
int& characters() {
  static int chosen = 0;
  return chosen;
}
const bool counted = [] {
  onReset(Life::Character, [] { ++characters(); });
  return true;
}();

template <class Window>
void open(const Asker& asker, std::function<void(Window&)> show) {
  withScreen<Window>([asker, show](Window& window) {
    if (!asker.waits()) return;
    show(window);
    window.standsWhile([asker] { return asker.waits(); });
  });
}

Delegate_ConfirmReceive_Type1 heard(std::function<void(bool)> answer) {
  return [answer](bool confirmed, auto&&...) {
    if (answer) answer(confirmed);
  };
}
void open(enum_BtnType buttons, const Question& q, std::function<void(bool)> answer) {
  UIManager::ConfirmWin_Type1(buttons, heard(std::move(answer)), q.text, q.more, q.value, q.title, q.yes, q.no);
}
void open(const Component& owner, enum_BtnType buttons, const Question& q, std::function<void(bool)> answer) {
  const Asker asker(owner);
  open<UICon_ConfirmWin_Type1>(asker, [=, answer = heard(asker.hears(std::move(answer)))](auto& window) {
    window.ConfirmWin(buttons, answer, q.text, q.more, q.value, q.title, q.no, q.yes);
  });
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
}  // namespace

void app::tell(const std::string& text, Answer answer) {
  if (!answer) return ::tell(text);
  open(enum_BtnType::OneBtn, {text}, std::move(answer));
}

Asker::Asker(const Component& owner) : owner_(owner), character_(characters()), map_(GameMain::MyMapIndex) {}
bool Asker::waits() const { return owner_ && character_ == characters() && map_ == GameMain::MyMapIndex; }

void ask(const Component& owner, const Question& question, std::function<void(bool)> answer) {
  open(owner, enum_BtnType::TwoBtn, question, std::move(answer));
}
void ask(const Component& owner, const Question& question, std::function<void()> yes) {
  ask(owner, question, onlyYes(std::move(yes)));
}
void ask(const Component& owner, std::string_view text, std::function<void()> yes) {
  ask(owner, Question{std::string(text)}, std::move(yes));
}
void ask(const Component& owner, std::string_view text, std::function<void(bool)> answer) {
  ask(owner, Question{std::string(text)}, std::move(answer));
}

void tell(const Question& question) {
  if (UIManager::SaveModeCheck) return toast(brokenLines(question.text));  // no window opens over the sleeping screen
  open(enum_BtnType::OneBtn, question, {});
}
void tell(std::string_view text) { tell(Question{std::string(text)}); }
void tell(const Component& owner, const Question& question, std::function<void()> read) {
  open(owner, enum_BtnType::OneBtn, question, [read](bool) { read(); });
}
void tell(const Component& owner, std::string_view text, std::function<void()> read) {
  tell(owner, Question{std::string(text)}, std::move(read));
}

void tellOfConnection(std::string_view text, std::function<void()> read) {
  auto answer = [read](bool) {
    if (read) read();
  };
  UIManager::ConfirmWin_ConnectType(enum_BtnType::OneBtn, heard(answer), std::string(text), "", "", "알림", "확인",
                                    "취소");
}

void askCost(const Component& owner, std::string_view text, int64_t cost, enum_CostType type,
             std::function<void()> yes) {
  const Asker asker(owner);
  open<UICon_ConfirmWin_Cost_Ex>(
      asker, [=, text = std::string(text), answer = asker.hears(onlyYes(std::move(yes)))](auto& window) {
        window.SetConfirm_Cost_Ex(tr("SYSTEM.Money_SpendMoney"), cost, heldLabel(type),
                                  UIManager::GetValueOfPriceType(type), answer, "알림", text, "", type, type);
      });
}
void askText(const Component& owner, std::string_view title, std::string_view hint,
             std::function<void(const std::string&)> entered) {
  const Asker asker(owner);
  open<UICon_ConfirmWin_Input>(
      asker, [title = std::string(title), hint = std::string(hint), answer = asker.hears(std::move(entered))](
                 auto& window) { window.ConfirmWin_Input(answer, title, hint); });
}
