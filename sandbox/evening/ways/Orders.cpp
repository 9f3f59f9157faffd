// On this machine everybody may order what operators may, and film the world without what lies over it.
#include "features/chat/UICon_Chat.h"
#include "sandbox/evening/ways/Ways.h"

namespace {
using ways::open, ways::tap, ways::Way;

// Numbers or names; now and then something that there isn't.
void orders(Evening& his) {
  static constexpr const char* all[] = {"아이템 목검 1",    "아이템 101 1 1",
                                        "다중아이템 301 3", "굿스터프",
                                        "스킬 1",           "스킬레벨 1 2",
                                        "스킬레벨 내공 99", "스킬레벨이름 일격 2",
                                        "스킬경험치 1 5",   "변신 1",
                                        "변신 2 1",         "십이지패 1 1",
                                        "시간 3시 90분",    "시간 1일 90시",
                                        "서버시간",         "세트아이템 1",
                                        "세트아이템 100",   "세율변경 20 3 9",
                                        "던전시간",         "던전시간 1 2 3",
                                        "각성초기화",       "이동 1001 9999 9",
                                        "스탯경험치 5",     "신수 1",
                                        "몹소환",           "공성세팅 2027/3/14/20/30"};
  for (const char* const words : all) his.order(words), his.rest(0.1);
}

// As they write them: in the chat, with whatever numbers.
void written(Evening& his) {
  static const std::vector<std::string> words = [] {
    std::vector<std::string> all = chat::operatorCommands();
    std::erase_if(all, [](const std::string& one) {  // developers' windows, and what needs more than numbers
      return one == "디버그" || one == "관측창" || one == "시간" || one == "레벨" || one == "이동" || one == "워프" ||
             one.starts_with("촬영");
    });
    return all;
  }();
  static constexpr const char* whole[] = {"공지 곧 점검이 있습니다.", "시간 1일 30시 150분", "공성세팅 2027/3/14/20/30",
                                          "이동 1001 60 62"};
  open(his, enum_UICon::UICon_Chat, {});
  for (int left = 12; left > 0; --left) {
    std::string line = his.happens(10) ? his.oneOf(whole) : his.oneOf(words);
    for (int numbers = 3; numbers > 0; --numbers) line += fmt::format(" {}", 1 + his.below(5));
    his.did("orders " + line);
    tap(his, {"Chatting_InputField"});
    his.write("/GM " + line);
    his.rest(0.1);
    tap(his, {"SendChat"});
  }
}

void filming(Evening& his) {
  his.order("돈 1");  // who has been obeyed is one of them
  his.rest(0.5);
  const std::string films = fmt::format("촬영{}", 1 + his.below(4));
  his.order(films);
  his.look();
  his.rest(3);
  ways::tapAround(his, 2);
  if (!ways::called("Button_MainUIOn").empty()) return tap(his, {"Button_MainUIOn"});
  his.order(films);
}

const Way whereTo[] = {{"an operator's orders", orders}, {"orders in the chat", written}, {"filming", filming}};
}  // namespace
