// The two camps of the murim: joined at their speaker in town, compared week by week.
#include "net/packets/Field.h"
#include "net/packets/Rivals.h"
#include "sandbox/game/Allowances.h"
#include "sandbox/game/Goods.h"

namespace sandbox {
namespace {
enum Camp { Neither, Jeongpa, Sapa };
constexpr const char* lords[] = {"", "청송 진인", "흑룡 패주"};
constexpr const char* notices[] = {"", "이번 주에는 북한산 길을 지킵니다. 다친 이를 보면 먼저 도우세요.",
                                   "강한 자가 길을 연다. 이번 주에도 맨 앞은 우리다."};
constexpr int others = 38, mine = others + 1;  // he comes last: nothing here brings him a contribution
constexpr int pointsAt(int rank) { return (mine - rank) * 150; }

struct Choice {
  bool made = false;
};

const OnRequest change(+[](Player& player, const CP_DISPOSITION_CHANGE& asked) {
  using Change = CP_DISPOSITION_CHANGE;
  Character& me = player.me();
  const bool asksOnly = asked._i32Disposition == Change::CheckCoolTime;
  const bool known = asksOnly || asked._i32Disposition == Jeongpa || asked._i32Disposition == Sapa;
  constexpr int onceAWeek = 188;
  bool& chosen = ofThisWeek<Choice>(player).made;
  const int result = !known || me.guild || me.camp == asked._i32Disposition ? NotNow : chosen ? onceAWeek : Fine;
  player.send(SP_DISPOSITION_CHANGE{._i32Result = result, ._i32Disposition = asked._i32Disposition});
  if (result != Fine || asksOnly) return;
  chosen = true;
  me.camp = asked._i32Disposition;
  player.tellAll(SP_DISPOSITION_APPEAR{._ui32Fieldunique = player.character, ._i32Disposition = me.camp});
});

const OnRequest week(+[](Player& player, const CP_CAMP_LAST_INFO&) {
  const Character& me = player.me();
  if (me.camp == Neither) return player.send(SP_CAMP_LAST_INFO{});
  SP_CAMP_LAST_INFO all{._stCampInfo = {.strLordName = lords[me.camp],
                                        .iMyGrade = 1,
                                        .iMyRank = others / 2 + 1,  // of his camp
                                        .iMyContribution = pointsAt(mine),
                                        .iDisPosition = me.camp},
                        ._ui32InitTimestamp = player.world->time.stamp(weekLeft(*player.world))};
  static constexpr const char* names[] = {"푸른매화", "검은솔개", "맑은바람", "붉은구름",
                                          "흰호랑이", "달그림자", "바위손"};
  for (int i = 0; i < int(std::size(names)); ++i)
    all._stRankers[size_t(i)] = {.iPcIndex = 1 + i % 5,
                                 .iGrade = 9 - i,
                                 .iTitleIndex = 1 + i % 3,
                                 .strName = names[i],
                                 .iContribution = pointsAt(i + 1)};
  static constexpr const char* guilds[][2] = {{"백호문", "백두산"}, {"청운장", "유백"}, {"매화당", "설화"},
                                              {"흑풍채", "마휘"},   {"적사방", "도균"}, {"야차련", "구양"}};
  for (size_t i = 0; i < 3; ++i) {
    const int points = 90'000 - 13'000 * int(i);
    all._stJeongpaRankerBangpas[i] = {guilds[i][0], guilds[i][1], points, uint32_t(700 + i)};
    all._stSapaRankerBangpas[i] = {guilds[i + 3][0], guilds[i + 3][1], points - 4'000, uint32_t(710 + i)};
  }
  player.send(all);
  player.send(SP_CAMP_NOTICE_INFO{.strNotice = notices[me.camp]});
});

const OnRequest ranking(+[](Player& player, const CP_CAMP_IFNO& asked) {
  static constexpr const char* first[] = {"맑은", "붉은", "푸른", "검은", "흰"};
  static constexpr const char* second[] = {"호랑이", "구름", "매화", "바람", "달", "솔개", "바위", "소나무"};
  const Character& me = player.me();
  SP_CAMP_INFO all{.iType = asked.iPageType};
  int rank = 0;
  for (int place = 1; place <= mine; ++place) {  // a camp's own list holds those of its colour in that of all
    const bool isMe = me.camp && place == mine;
    const int camp = isMe ? me.camp : 1 + place % 2;
    if (asked.iPageType && camp != asked.iPageType) continue;
    ++rank;
    stCampRankInfoRealTime& one = all._stRanking[size_t(rank) - 1];
    one = {.iRank = rank,
           .iChangeValue = isMe ? 0 : rank % 4 - 1,
           .iJob = isMe ? me.job : 1 + place % 5,
           .strName = isMe ? me.name : std::string(first[place % 5]) + second[place % 8],
           .iDisPosition = camp,
           .strBangpaName = isMe || place % 3 ? "" : "백호문",
           .iCampGrade = isMe ? 1 : std::max(1, 9 - place / 4),
           .iContribution = pointsAt(place)};
    if (isMe) all._stMyRanking = one;
  }
  player.send(all);
});
// Only a lord writes it, and none of them plays here.
const OnRequest notice(+[](Player& player, const CP_CAMP& asked) {
  player.send(SP_CAMP{.iType = asked.iType, .iResult = NotNow});
});
}  // namespace
}  // namespace sandbox
