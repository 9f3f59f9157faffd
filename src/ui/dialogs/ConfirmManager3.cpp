#include "ui/dialogs/ConfirmManager3.h"

#include <ctime>

#include "core/ServerTime.h"
#include "core/Texts.h"
#include "ui/Helpers.h"

namespace {
std::string day(uint32_t stamp) {
  const std::time_t time = std::chrono::system_clock::to_time_t(GameMain::GetDateTime(stamp));
  std::tm parts{};
  gmtime_r(&time, &parts);
  return fmt::format("{}-{}-{}", parts.tm_year + 1900, parts.tm_mon + 1, parts.tm_mday);
}
void replaceAll(std::string& text, char mark, const std::string& by) {
  for (size_t at = 0; (at = text.find(mark, at)) != std::string::npos; at += by.size()) text.replace(at, 1, by);
}
std::string templateOf(int type) {
  switch (type) {
    case 1: return "# 문파가 창설되었습니다.";
    case 2: return "# 님이 문파에 가입했습니다.";
    case 3: return "# 님이 문파에서 추방되었습니다.";
    case 4: return "# 님이 문파에서 탈퇴하였습니다.";
    case 5: return "문파등급이 @레벨로 상승했습니다.";
    case 6: return "# 문파와 동맹을 맺었습니다.";
    case 7: return "# 문파를 적대문파에 추가했습니다.";
    case 8: return "# 문파와의 동맹을 해제하였습니다.";
    case 9: return "# 문파와 화친하였습니다.";
    case 10: return "# 님이 ! 직위로 변경되었습니다.";
    case 11: return tr("UI.MUNPAHISTORY.STATION_GAIN");
    case 12: return tr("UI.MUNPAHISTORY.STATION_LOSE");
    case 13: return tr("UI.MUNPAHISTORY.DONATE_COIN");
    case 14: return tr("UI.MUNPAHISTORY.DONATE_DIA");
    default: return {};
  }
}
}  // namespace

std::string ConfirmManager3::GetMemberClass(int memberClass) {
  static const char* const names[] = {"문파원", "문주", "부문주", "장로"};
  return memberClass >= 0 && memberClass < 4 ? names[memberClass] : "";
}
std::string ConfirmManager3::GetHistory(int type, const std::string& name, int var) {
  std::string line = templateOf(type);
  replaceAll(line, '#', name);
  replaceAll(line, '@', std::to_string(var));
  replaceAll(line, '!', GetMemberClass(var));
  return line;
}

void ConfirmManager3::begin(Confirm3UIType type, int btnType, const std::string& title) {
  newQuestion();
  UIType = type;
  Text_Confirm3Title = title;
  Button_Cancel.shown(btnType != 0);
  IntroNoticeUIContainer.shown(type == Confirm3UIType::IntroNotice);
  HistoryContainer.shown(type == Confirm3UIType::Log);
}
void ConfirmManager3::SetConfirm_IntroNotice(int btnType, const std::string& intro, const std::string& notice,
                                             Delegate_Confirm3Receive_IntroNotice dele, const std::string& title) {
  begin(Confirm3UIType::IntroNotice, btnType, title);
  IntroInputContainer = intro;
  NoticeInputContainer = notice;
  Receive_IntroNotice = std::move(dele);
}
void ConfirmManager3::SetConfirm_History(int btnType, const std::vector<MunpaLog>& log, Delegate_Confirm3Receive,
                                         const std::string& title) {
  begin(Confirm3UIType::Log, btnType, title);
  readFromTop(*this);
  for (size_t i = 0; i < ListItem_History.size(); ++i) {
    const bool there = i < log.size() && log[i].type != 0;
    ListItem_History[i].shown(there);
    if (there) ListItem_History[i] = day(log[i].time) + "  " + GetHistory(log[i].type, log[i].name, log[i].var);
  }
}
void ConfirmManager3::finish(bool confirmed) {
  if (UIType == Confirm3UIType::Log) return hide();
  answer(Receive_IntroNotice, confirmed, IntroInputContainer.text(), NoticeInputContainer.text());
}
