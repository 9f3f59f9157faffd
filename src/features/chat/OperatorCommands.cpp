// Lines of the chat that order the server about: "/GM 레벨 30". The server decides who may.
#include "core/DEFINE.h"
#include "core/DeveloperTools.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Skills.h"
#include "data/characters/TextData_PCInfo.h"
#include "data/companions/TextData_EightStoneInfo.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/companions/TextData_ZodiacStoneInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_SetItemInfo_New.h"
#include "data/quests/TextData_QuestInfo.h"
#include "data/settings/TextData_Define.h"
#include "data/skills/TextData_SKillInfo.h"
#include "features/chat/UICon_Chat.h"
#include "login/character/Episode.h"
#include "net/packets/Awakening.h"
#include "net/packets/Social.h"
#include "startup/SceneProcess.h"
#include "startup/definitions/MapManage.h"
#include "ui/services/DirectionArrows.h"
#include "ui/services/LogToTextScript.h"

namespace {
struct Order {
  int type = -1, index = -1, count = -1, count2 = -1;
};
void send(const Order& order) { NetworkProcess::SendGMChat(order.type, order.index, order.count, order.count2, {}); }

// The command can't be carried out; nothing more is sent.
struct Ends : Failure {
  explicit Ends(std::string_view why = {}) : Failure(std::string(why)) {}
};

struct Words {
  std::vector<std::string_view> all;  // the prefix, the command, what follows
  std::string_view at(size_t i) const { return i < all.size() ? all[i] : throw Ends(); }
  std::optional<int> given(size_t i) const { return i < all.size() ? readNumber<int>(all[i]) : std::nullopt; }
  int number(size_t i, const char* complaint = "GM Msg FormatException") const {
    if (const auto number = readNumber<int>(at(i))) return *number;
    throw Ends(readNumber<int64_t>(at(i)) ? "" : complaint);
  }
};

struct Command {
  int type = -1;
  void (*fill)(Order& order, const Words& words, const Command& its) = nullptr;
  int least = std::numeric_limits<int>::min(), most = std::numeric_limits<int>::max();
  int otherwise = 0;  // for a number that is missing or none
  const char* complaint = "";
  const char* told = nullptr;  // with the number, in the log
  int limited(int value) const { return std::clamp(value, least, most); }
};

// --- what most words do with the numbers behind them

void none(Order&, const Words&, const Command&) {}
void zeros(Order& order, const Words&, const Command&) { order.index = order.count = order.count2 = 0; }
void threeWords(Order& order, const Words& words, const Command&) {
  words.at(2);
  order.index = 0;
}
void optional(Order& order, const Words& words, const Command& its) {
  order.index = words.given(2).value_or(its.otherwise);
}
void required(Order& order, const Words& words, const Command& its) {
  order.index = its.limited(words.number(2, its.complaint));
  if (its.told) Log::log("{}{}", its.told, order.index);
}
void orZero(Order& order, const Words& words, const Command&) {
  words.at(2);
  order.index = words.given(2).value_or(0);
}
void requiredCount(Order& order, const Words& words, const Command& its) {
  order.count = its.limited(words.number(2, its.complaint));
}
void kept(Order& order, const Words& words, const Command&) { order.index = words.given(2).value_or(-1); }
void keptCount(Order& order, const Words& words, const Command&) { order.count = words.given(2).value_or(-1); }
void stat(Order& order, const Words& words, const Command&) {
  order.index = words.number(2, "");
  order.count = std::clamp(words.given(3).value_or(0), 0, 1);
}
void pair(Order& order, const Words& words, const Command&) {
  words.at(2);
  if (const auto first = words.given(2)) {
    order.index = *first;
    order.count = words.given(3).value_or(-1);
  }
}
void pairStrict(Order& order, const Words& words, const Command&) {
  order.index = words.number(2, "");
  order.count = words.number(3, "");
}
void tripleStrict(Order& order, const Words& words, const Command&) {
  order.index = words.number(2, "");
  order.count = words.number(3, "");
  order.count2 = words.number(4, "");
}
void first(Order& order, const Words&, const Command& its) {  // another message bears the type
  send({its.type, 0, 0, 0});
  order.type = -1;
}

// --- words with rules of their own

void guildMoney(Order& order, const Words& words, const Command&) {
  const std::string_view amount = words.at(2);
  if (!words.given(2)) Log::error("GM Msg FormatException 문파자금_ :  {}", amount);
  order = {order.type, words.given(2).value_or(-1), 0, 0};
}
void awakeningAnew(Order&, const Words&, const Command&) { request(UILock::Awakening, CP_Awake_Trans{}); }
void summon(Order& order, const Words& words, const Command& its) {
  order.index = words.number(2, its.complaint);
  order.count = words.given(3).value_or(1);
}
void taxes(Order& order, const Words& words, const Command& its) {
  tripleStrict(order, words, its);
  order.index = std::min(order.index, 10);
  order.count = std::min(order.count, 10);
  order.count2 = std::min(order.count2, 5);
}
void dungeonTime(Order& order, const Words& words, const Command&) {
  if (words.all.size() < 5) return void(order.index = 0);
  const auto index = words.given(2), count = words.given(3), count2 = words.given(4);
  order = index && count && count2 ? Order{order.type, *index, *count, *count2} : Order{order.type, 0, 0, 0};
}

void giveItem(Order& order, const Words& words, const Command&) {
  const auto number = words.given(2);
  const TextData_ItemInfo& items = TextDataHolder::GetTextData_ItemInfo();
  order.index = number ? *number : items.GetItemIndex(std::string(words.at(2)));
  const auto* const item = items.find(order.index);
  if (!item) throw Ends();
  const bool equipment = item->iItem_EquipType == 0;
  order.count = words.all.size() > 3 ? words.number(3) : !equipment;
  if (!number) order.count2 = 0;
  if (words.all.size() > 4 && equipment) order.count2 = words.number(4) != 0;  // it is bound
}
void giveMany(Order& order, const Words& words, const Command&) {
  constexpr int most = 100;
  order.index = words.number(2);
  for (int left = std::min(words.number(3), most); left > 0; --left) send({order.type, order.index, 1, -1});
  throw Ends();
}
void go(Order& order, const Words& words, const Command& its) {
  constexpr int mapSize = 1024;
  tripleStrict(order, words, its);
  const auto inside = [](int place) { return place >= 0 && place <= mapSize; };
  if (!GameMain::mapManage.GetMapInfo(order.index) || !inside(order.count) || !inside(order.count2)) throw Ends();
}
void giveCompanion(Order& order, const Words& words, const Command& its) {
  order.index = its.limited(words.number(2, ""));
  order.count = words.all.size() > 3 ? words.number(3) : 1;
}

const TextData_SKillInfo& skills() { return TextDataHolder::GetTextData_SKillInfo(); }
int skillNamed(std::string_view name) {
  for (const auto& [index, levels] : skills().m_dicTextData_SKillInfo_New)
    if (const auto* row = skills().GetBasicSkillData(index, -1); row && row->Skill_Name == name) return index;
  throw Ends();
}
int skillOf(const Words& words) {
  const auto number = words.given(2);
  return number ? *number : skillNamed(words.at(2));
}
void setSkill(Order& order, const Words& words, int skill) {
  order.index = skill;
  order.count = words.number(3);
  const auto* const levels = skills().m_dicTextData_SKillInfo_New.find(skill);
  if (!levels || !levels->contains(order.count)) throw Ends();
}
void skillLevel(Order& order, const Words& words, const Command&) { setSkill(order, words, skillOf(words)); }
void namedSkillLevel(Order& order, const Words& words, const Command&) {
  setSkill(order, words, skillNamed(words.at(2)));
}
void skillExp(Order& order, const Words& words, const Command&) {
  order.index = skillOf(words);
  order.count = std::clamp(words.number(3), 0, 100);
  if (!GameMain::holdSkill.contains(order.index) || !skills().m_dicTextData_SKillInfo_New.contains(order.index))
    throw Ends();
}

void transform(Order& order, const Words& words, const Command&) {
  const int grade = words.number(2);
  int highest = 0;
  for (const auto& [index, row] : TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo)
    highest = std::max(highest, int(row.PC_Grade));
  if (grade < 1 || grade > highest) throw Ends("GM Msg FormatException");
  order.index = words.all.size() > 3 ? words.number(3) : 0;
  order.count = grade;
  Log::log("운영자 변신 : 원하는 등급 {} / 원하는 직업 값 : {}", grade, order.index);
}
void zodiacStone(Order& order, const Words& words, const Command&) {
  order.index = words.number(2);
  if (!TextDataHolder::GetTextData_ZodiacStoneInfo().m_dicTextData_ZodiacStoneInfo.contains(order.index)) throw Ends();
  order.count = words.number(3);
}

// Of 150 minutes 90 stay, and the hour gains one.
void carry(int64_t& units, int64_t whole, int64_t& greater) {
  if (std::abs(units) < 2 * whole) return;
  const int64_t moved = units / whole - (units > 0 ? 1 : -1);
  units -= moved * whole;
  greater += moved;
}
void shiftTime(Order& order, const Words& words, const Command&) {
  int64_t days = 0, hours = 0, minutes = 0;
  const std::tuple<const char*, int64_t&, const char*> units[] = {{"일", days, "GM Msg FormatException 일_ :  "},
                                                                  {"시", hours, "GM Msg FormatException_시"},
                                                                  {"분", minutes, "GM Msg FormatException_ 분"}};
  for (size_t i = 2; i < words.all.size(); ++i)
    for (const auto& [unit, value, complaint] : units) {
      const std::string word(words.all[i]), number = replaced(word, unit, "");
      if (number == word) continue;
      if (!readNumber<int>(number)) Log::error("{}{}", complaint, word);
      value = numberOr<int>(number, 0);
      break;
    }
  carry(minutes, 60, hours);
  carry(hours, 24, days);
  if (days == 0 && hours == 0 && minutes == 0) throw Ends("GM Msg FormatException_All_Zero");
  Log::log(" 시간 명령어 : {}일 / {}시 / {}분", days, hours, minutes);
  order = {order.type, int(days), int(hours), int(minutes)};
}

void itemSet(Order& order, const Words& words, const Command&) {
  const auto& sets = TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New;
  const std::string_view name = words.at(2);
  auto number = words.given(2);
  for (const auto& [index, row] : sets) {
    if (number) break;
    if (row.strSetItem_Name == name || replaced(row.strSetItem_Name, " ", "") == name) number = row.iSetItem_Index;
  }
  if (!number) throw Ends("GM Msg FormatException :  Tester_SetItem");
  const auto* const set = sets.find(*number);
  if (!set || set->strSetItem_Type != 0) {
    Log::log("해당 인덱스는 아이템 세트효과가 아닙니다");
    throw Ends();
  }
  order.index = *number;
  Log::log("Tester_SetItem 전달 :  {}", order.index);
}
void mainQuest(Order& order, const Words& words, const Command&) {
  order.index = GameMain::mainQuest.iQuestIndex = words.number(2, "");
  const auto& quests = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New;
  if (const auto* const quest = quests.find(order.index)) GameMain::_CurrentEpisode = quest->iEpisodeIndex;
}
void siegeDate(Order& order, const Words& words, const Command&) {  // 2027/3/14/20/30
  const auto parts = split(words.at(2), "/");
  std::string date, time;
  for (size_t i = 0; i < parts.size(); ++i) (i < 3 ? date : time) += parts[i];
  order.index = numberOr<int>(date, 0);
  order.count = numberOr<int>(time, 0);
}

// --- what the client does by itself

void findWarp(Order& order, const Words& words, const Command&) {
  order.count = words.number(2, "");
  UIManager::SetFindPosArrow_Transform(order.count);
}
void showLog(Order&, const Words&, const Command&) {
  if (!TextDataHolder::GetTextData_Define().has("CBT_MODE")) GameMain::sceneProcess->_LogToTextScript->Open();
}
void showTests(Order&, const Words&, const Command&) { GameMain::TestUI_OnOff(); }
void film(Order&, const Words&, const Command& its) {
  if (!GameMain::bOperator[0]) throw Ends();
  chat::film(size_t(its.otherwise));
}
void giveAll(Order&, const Words&, const Command&) {
  enum { Item = 1, FirstStat = 5, LastStat = 9, Beast = 14, Transformation = 15, SkillLevel = 18, Stone = 22 };
  static constexpr std::pair<int, int> items[] = {
      {2991, 10000}, {3091, 10000}, {2001, 10}, {2001, 10}, {1901, 10}, {1901, 10}, {2102, 10}, {2102, 10},
      {2101, 10},    {2101, 10},    {2201, 10}, {2201, 10}, {2202, 10}, {2202, 10}, {1822, 10}, {1822, 10},
      {1520, 10},    {1308, 10},    {1208, 10}, {1110, 0},  {1020, 10}, {920, 10},  {820, 10},  {720, 10},
      {620, 10},     {520, 10},     {420, 10},  {325, 10},  {225, 10},  {125, 10},  {25, 10}};
  for (const auto& [item, count] : items) send({Item, item, count, 0});
  for (int which = FirstStat; which <= LastStat; ++which) send({which, 9000, 0, 0});
  send({50, 0, 0, 0});
  send({37, 19, 0, 0});
  for (const auto& [skill, levels] : skills().m_dicTextData_SKillInfo_New)
    if (!levels.empty() && levels.begin()->second.IsCanAutoAble()) send({SkillLevel, skill, levels.keys().back(), 0});
  const auto tenOfEach = [](int type, const auto& rows) {
    for (const auto& [key, row] : rows) send({type, key, 10, 0});
  };
  tenOfEach(Transformation, TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo);
  tenOfEach(Beast, TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_Each_SinSuInfo);
  tenOfEach(Stone, TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo);
  send({21, 200, 10, 0});
}

const std::map<std::string_view, Command>& commands() {
  constexpr const char *plain = "GM Msg FormatException", *meridian = "GM Msg FormatException :  Tester_GyungMack";
  constexpr int enchants = DEFINE::MAX_ELEMENT_ENCHANT;
  constexpr Command item{1, giveItem}, place{2, go}, money{.type = 10, .fill = required, .most = 2'000'000'000},
      level{.type = 12, .fill = required, .least = 1, .most = 9999}, silver{17, required},
      beast{.type = 14, .fill = giveCompanion, .most = 65535},
      transformation{.type = 15, .fill = giveCompanion, .most = 65535}, stone{22, zodiacStone},
      drops{.type = 31,
            .fill = required,
            .least = 0,
            .complaint = "GM Msg FormatException :  Tester_Drop",
            .told = "Tester_Drop 전달 :  "},
      monster{.type = 61, .fill = summon, .complaint = "GM Msg FormatException :  NPC_Appear"};
  static const std::map<std::string_view, Command> all{
      {"아이템", item},
      {"item", item},
      {"Item", item},
      {"ITEM", item},
      {"다중아이템", {1, giveMany}},
      {"이동", place},
      {"워프", place},
      {"Warp", place},
      {"warp", place},
      {"힘", {3, stat}},
      {"초기화", {3, zeros}},
      {"민첩", {4, stat}},
      {"민", {4, stat}},
      {"가방초기화", {4, none}},
      {"맷집", {5, stat}},
      {"검숙련도", {6, stat}},
      {"도숙련도", {7, stat}},
      {"창숙련도", {8, stat}},
      {"조숙련도", {9, stat}},
      {"돈", money},
      {"엽전", money},
      {"money", money},
      {"Money", money},
      {"메인퀘스트", {11, mainQuest}},
      {"레벨", level},
      {"level", level},
      {"Level", level},
      {"다이아", {13, required}},
      {"신수", beast},
      {"수호", beast},
      {"둔갑", transformation},
      {"환영", transformation},
      {"은화", silver},
      {"SILVER", silver},
      {"Silver", silver},
      {"silver", silver},
      {"스킬레벨", {18, skillLevel}},
      {"스킬레벨이름", {18, namedSkillLevel}},
      {"스킬경험치", {19, skillExp}},
      {"변신", {20, transform}},
      {"나이", {.type = 21, .fill = required, .least = 18, .complaint = plain}},
      {"십이지패", stone},
      {"팔괘", stone},
      {"시간", {23, shiftTime}},
      {"서버시간", {24, zeros}},
      {"문파엽전", {25, guildMoney}},
      {"퀘스트완료", {26, zeros}},
      {"퀘스트모드키기", {28, zeros}},
      {"퀘스트모드끄기", {29, zeros}},
      {"몬스터분포", {30, required, 0, 3, 0, "GM Msg FormatException :  Monster_Selectivity", "몬스터분포 전달 :  "}},
      {"드랍율", drops},
      {"드랍률", drops},
      {"경험치",
       {.type = 32,
        .fill = required,
        .least = 0,
        .complaint = "GM Msg FormatException :  Tester_Exp",
        .told = "Tester_Exp 전달 :  "}},
      {"착용아이템강화",
       {33, required, 0, 10, 0, "GM Msg FormatException :  Tester_Enchant", "Tester_Enchant 전달 :  "}},
      {"착용아이템속성강화",
       {34, required, 0, enchants, 0, "GM Msg FormatException :  Tester_ElementEnchant",
        "Tester_ElementEnchant 전달 :  "}},
      {"세트아이템", {35, itemSet}},
      {"모든무공",
       {36, required, -1, enchants, 0, "GM Msg FormatException :  Tester_SkillLevel", "Tester_SkillLevel 전달 :  "}},
      {"모든경맥", {37, required, 0, 20, 0, meridian, "Tester_GyungMack 전달 :  "}},
      {"지명도", {39, orZero}},
      {"마일리지", {.type = 40, .fill = requiredCount, .least = 0, .complaint = meridian}},
      {"문파경험치", {.type = 41, .fill = requiredCount, .least = 0, .complaint = meridian}},
      {"공성", {42, first}},
      {"수호경험치", {.type = 43, .fill = requiredCount, .complaint = meridian}},
      {"선포", {44, first}},
      {"현판", {45, first}},
      {"수집", {.type = 50, .fill = requiredCount, .complaint = meridian}},
      {"시간2", {51, requiredCount}},
      {"스탯경험치", {52, keptCount}},
      {"수련장경험치", {53, pair}},
      {"수련장주인", {54, kept}},
      {"수련장등급", {55, pair}},
      {"수련장금고입금", {56, pair}},
      {"수련장금액변경시간", {57, kept}},
      {"수련장경매", {58, kept}},
      {"투명", {59, none}},
      {"몹소환", monster},
      {"소환", monster},
      {"수련동굴", {62, requiredCount}},
      {"무한의탑티켓", {63, requiredCount}},
      {"세율변경", {64, taxes}},
      {"쟁탈입장시간", {65, none}},
      {"쟁탈리젠시간", {.type = 66, .fill = optional, .otherwise = 60}},
      {"문파임무초기화", {67, none}},
      {"각성변신시간", {68, optional}},
      {"각성초기화", {69, awakeningAnew}},
      {"무적", {70, optional}},
      {"스탯초기화", {71, none}},
      {"스킬포인트설정", {72, optional}},
      {"신수초기화", {74, none}},
      {"둔갑초기화", {75, none}},
      {"상평통보", {76, optional}},
      {"역참종료", {77, none}},
      {"십이지패초기화", {78, none}},
      {"마패초기화", {79, none}},
      {"스킬", {80, optional}},
      {"수집초기화", {81, none}},
      {"문파레벨", {82, optional}},
      {"유물", {83, optional}},
      {"마패조각", {84, optional}},
      {"문파다이아", {85, optional}},
      {"출석", {86, none}},
      {"마패", {87, optional}},
      {"누적접속", {88, optional}},
      {"사망", {89, none}},
      {"더미소환", {.type = 90, .fill = requiredCount, .complaint = meridian}},
      {"랭킹", {91, required}},
      {"드랍아이템", {92, optional}},
      {"도감", {93, optional}},
      {"협력던전초기화", {94, optional}},
      {"던전시간", {95, dungeonTime}},
      {"오프라인", {96, none}},
      {"워프2", {97, optional}},
      {"업적", {98, optional}},
      {"윷놀이", {99, optional}},
      {"살수", {100, required}},
      {"보스토벌초기화", {101, none}},
      {"보스토벌시간", {102, tripleStrict}},
      {"토벌보스소환", {103, pairStrict}},
      {"시즌몹", {104, required}},
      {"시즌몹2", {105, required}},
      {"무과연무장", {106, required}},
      {"점령전입찰", {203, threeWords}},
      {"점령전소환", {204, threeWords}},
      {"점령전워프", {205, threeWords}},
      {"점령전입찰종료", {206, threeWords}},
      {"점령전수성초기화", {212, threeWords}},
      {"점령전진행", {215, orZero}},
      {"공성세팅", {222, siegeDate}},
      {"버프", {223, optional}},
      {"찾기", {-1, findWarp}},
      {"관측창", {-1, showLog}},
      {"굿스터프", {-1, giveAll}},
      {"디버그", {-1, showTests}},
      {"촬영1", {.fill = film, .otherwise = 1}},
      {"촬영2", {.fill = film, .otherwise = 2}},
      {"촬영3", {.fill = film, .otherwise = 3}},
      {"촬영4", {.fill = film, .otherwise = 4}},
  };
  return all;
}
}  // namespace

bool chat::operatorCommand(const std::string& line) {
  const Words words{split(line, " ")};
  Order order;
  try {
    if (const auto found = commands().find(words.at(1)); found != commands().end()) {
      order.type = found->second.type;
      found->second.fill(order, words, found->second);
    }
    send(order);
    return true;
  } catch (const std::exception& why) {
    if (*why.what()) Log::error("{}", why.what());
    return false;
  }
}

std::vector<std::string> chat::operatorCommands() {
  std::vector<std::string> words;
  for (const auto& [word, command] : commands())
    if (uint8_t(word.front()) > 127) words.emplace_back(word);  // the English ones are the same commands
  return words;
}

void NetworkProcess::SendGMChat(int iType, int iIndex, int iCnt, int iCnt2, const std::string& name) {
  NetworkMain::SendPacket(CP_GM_Msg{.iType = iType, .iIndex = iIndex, .iCnt = iCnt, .iCnt2 = iCnt2, .name = name});
}
