/*
 * Turns item indexes, grades and bit masks into the strings, colours and sprite names shown for an
 * item. Methods given an item index fetch the row through find first; a missing row yields an
 * empty string, except for the background sprite, which falls back to a frame. The grade-based
 * methods share gradeLook, so a grade's colour, tag, frame and name stay together in one table.
 * Masks go through namesOfBits or are tested bit by bit. Some methods pass keys to translation,
 * while others return fixed Korean words that no translation touches.
 */
#include "core/Numbers.h"
#include "data/PlayerEnums.h"
#include "data/items/TextData_ItemInfo.h"

namespace {
struct GradeLook {
  Color color;
  const char *tag, *frame, *textKey;
};
// The grade is the position in the table: 2 gives the green entry with UI_Grade_02, while -1 or 7
// gets the fallback below.
GradeLook gradeLook(int rank) {
  // Row order matters, because nothing in a row names its grade. Color and tag hold the same shade
  // in two forms, so change them together: 0.7529412 is 192/255, the C0 in #FFC000.
  static const GradeLook looks[] = {
      {{1, 0.7529412f, 0, 1}, "<color=#FFC000>", "UI_Grade_07", "UI.BASIC.GRADE.ITEM_TYPE1"},
      {{1, 1, 1, 1}, "<color=#FFFFFF>", "UI_Grade_01", "UI.BASIC.GRADE.ITEM_TYPE2"},
      {{0, 0.6901961f, 0.3137255f, 1}, "<color=#00B050>", "UI_Grade_02", "UI.BASIC.GRADE.ITEM_TYPE3"},
      {{0, 0.4392157f, 0.7529412f, 1}, "<color=#0070C0>", "UI_Grade_03", "UI.BASIC.GRADE.ITEM_TYPE4"},
      {{0.6745f, 0.4588f, 0.8275f, 1}, "<color=#AC75D3>", "UI_Grade_04", "UI.BASIC.GRADE.ITEM_TYPE5"},
      {{1, 0.2314f, 0.2314f, 1}, "<color=#FF3B3B>", "UI_Grade_05", "UI.BASIC.GRADE.ITEM_TYPE6"},
      {{0.8156f, 0.5568f, 0.0588f, 1}, "<color=#D08E0F>", "UI_Grade_06", "UI.BASIC.GRADE.ITEM_TYPE7"},
  };
  if (rank >= 0 && rank < int(std::size(looks))) return looks[rank];
  return {{1, 1, 1, 1}, "<color=#3E3E3E>", "UI_Grade_01", "UI.BASIC.ITEM"};
}

// The result follows the order of the list passed in. Bits without a name are dropped and a mask
// of 0 gives an empty vector; with names for 1, 2 and 4, a mask of 5 yields the first and third.
std::vector<std::string> namesOfBits(int bits, std::initializer_list<std::pair<int, const char*>> names) {
  std::vector<std::string> set;
  for (const auto& [bit, name] : names)
    if (bits & bit) set.emplace_back(name);
  return set;
}
}  // namespace

Color TextData_ItemInfo::GetItemColor(int itemRank, bool) const { return gradeLook(itemRank).color; }
std::string TextData_ItemInfo::GetItemHexColorCodes(int itemRank) const { return gradeLook(itemRank).tag; }
std::string TextData_ItemInfo::GetBackGround_SpriteString_Rank(int Rank) const { return gradeLook(Rank).frame; }
std::string TextData_ItemInfo::GetRankText(int Rank) const { return translation(gradeLook(Rank).textKey); }

// Goes by GetBaseCusumGrade, whereas GetItemRank reads iItem_ItemRank, so frame and grade text
// come from separate sources.
std::string TextData_ItemInfo::GetTextBackGround_SpriteString_(int iItemindex) const {
  const auto* item = find(iItemindex);
  return item ? gradeLook(item->GetBaseCusumGrade()).frame : "UI_Grade_01";
}

std::string TextData_ItemInfo::GetItemName(int _index, bool boundType, int reinforce, bool) const {
  const auto* item = find(_index);
  if (!item) return {};
  // Only equipment shows its reinforcement: a value of 7 puts "+7 " before the name, while 0 or
  // another kind of item leaves the plain name.
  const bool reinforced = reinforce != 0 && item->iItem_EquipType == int(enum_Item_EquipType::Equip);
  return reinforced ? fmt::format("+{} {}", reinforce, item->GetName(boundType)) : item->GetName(boundType);
}

std::string TextData_ItemInfo::GetItemRank(int _index, bool) const {
  const auto* item = find(_index);
  if (!item) return {};
  // Consumables and ETC items are named by their kind, so these two tests must come before the
  // grade text, which would otherwise be returned for them too.
  if (item->iItem_EquipType == int(enum_Item_EquipType::Consumable)) return translation("UI.BASIC.EXPEND.ITEM");
  if (item->iItem_EquipType == int(enum_Item_EquipType::ETC)) return translation("UI.BASIC.ETC.ITEM");
  return GetRankText(item->iItem_ItemRank);
}

std::string TextData_ItemInfo::GetItemExplian(int index) const {
  const auto* item = find(index);
  return item ? item->GetExplain() : std::string();
}

std::string TextData_ItemInfo::GetString_DetailType(int itemDetailtype) const {
  // The key is a fixed prefix plus what nameOrNumber returns, so respelling an enumerator can
  // change which text is found.
  return translation("Data.Item.DetailType." + nameOrNumber(ItemDetailType(itemDetailtype)));
}

// Lists the ways to get the item, two to a line. Bit 32 has no name in the list and adds nothing.
std::string TextData_ItemInfo::GetItem_GetType(int _index) const {
  const auto* item = find(_index);
  if (!item) return {};
  const auto ways =
      namesOfBits(item->iItem_GetType,
                  {{1, "몬스터 처치"}, {2, "제작"}, {4, "거래소"}, {8, "아이템 상자"}, {16, "생활"}, {64, "상점"}});
  std::string text;
  for (size_t i = 0; i < ways.size(); ++i) {
    // An odd position continues the line and an even one starts a new line. A mask of 7 has three
    // names: the first two are joined by a comma and the third stands on the second line.
    if (i) text += i % 2 ? ", " : "\n";
    text += ways[i];
  }
  return text;
}

std::string TextData_ItemInfo::GetItem_Job(int _index) const {
  const auto* item = find(_index);
  if (!item) return {};
  const auto jobs = namesOfBits(item->iItem_Job, {{int(JOB_BIT_TYPE::SWORDMAN), "SYSTEM.BASIC.JOB.SWORD"},
                                                  {int(JOB_BIT_TYPE::ARCHER), "SYSTEM.BASIC.JOB.ARCHER"},
                                                  {int(JOB_BIT_TYPE::MAGICIAN), "SYSTEM.BASIC.JOB.MAGICIAN"},
                                                  {int(JOB_BIT_TYPE::MONK), "SYSTEM.BASIC.JOB.MONK"},
                                                  {int(JOB_BIT_TYPE::DOCTOR), "SYSTEM.BASIC.JOB.DOCTOR"}});
  // Must equal the number of jobs listed above; a sixth entry would otherwise leave "all" showing
  // for any five of them.
  if (jobs.size() == 5) return translation("UI.Sujib.List.CheckBox.All");
  std::string text;
  // The separator depends on the text so far, so none comes before the first job; a mask without
  // known jobs gives an empty string.
  for (const std::string& job : jobs) text += (text.empty() ? "" : " / ") + translation(job);
  return text;
}

// Fills a translated template: Value1 goes in for $ and Value2 for @. An empty value leaves its
// placeholder standing in the text.
std::string TextData_ItemInfo::GetUI_ItemInfo(const std::string& FindValue, const std::string& Value1,
                                              const std::string& Value2) const {
  std::string text = translation(FindValue);
  if (!Value1.empty()) text = replaced(text, "$", Value1);
  if (!Value2.empty()) text = replaced(text, "@", Value2);
  // The table spells a line break as a backslash and an n. Converting last means that the inserted
  // values may contain such breaks as well.
  return replaced(text, "\\n", "\n");
}

std::string TextData_ItemInfo::GetItemJob(int iJob) const {
  // 15 is 1 + 2 + 4 + 8, the four jobs named below, so a full mask becomes the single word for
  // all.
  if (iJob == 15) return "전체";
  // fmt::join only refers to the vector, a temporary that lives until the end of this statement;
  // keep both in one expression. A mask of 5 gives "검객/도사", and 0 gives an empty string.
  return fmt::format("{}", fmt::join(namesOfBits(iJob, {{1, "검객"}, {2, "궁수"}, {4, "도사"}, {8, "승려"}}), "/"));
}

std::string TextData_ItemInfo::GetDetailType(int iDetailType) const {
  // The numbers have gaps, such as 10 and 30, which is why this is a map and not an array. Several
  // numbers share a name, 20 and 21 for instance, so a name can't be turned back into its number.
  static const std::map<int, const char*> names = {{0, "투구"},
                                                   {1, "상의"},
                                                   {2, "하의"},
                                                   {3, "신발"},
                                                   {4, "한손검"},
                                                   {5, "양손검"},
                                                   {6, "활"},
                                                   {7, "부채"},
                                                   {8, "창"},
                                                   {9, "방패"},
                                                   {11, "목걸이"},
                                                   {12, "팔찌"},
                                                   {13, "반지"},
                                                   {14, "부적"},
                                                   {15, "마패"},
                                                   {20, "회복 아이템"},
                                                   {21, "회복 아이템"},
                                                   {22, "버프 아이템"},
                                                   {23, "비급서 아이템"},
                                                   {24, "퀘스트 아이템"},
                                                   {25, "시간 충전권"},
                                                   {26, "신성 부여 아이템"},
                                                   {27, "신수 소환 아이템"},
                                                   {28, "이벤트 아이템"},
                                                   {31, "강화 아이템"},
                                                   {32, "제작 아이템"},
                                                   {33, "팔괘석 상자"},
                                                   {34, "패키지 아이템"},
                                                   {35, "아이템 상자"},
                                                   {36, "신수 알"},
                                                   {40, "엽전 교환 아이템"},
                                                   {41, "기능성 아이템"},
                                                   {42, "기타 아이템"},
                                                   {51, "다이아"},
                                                   {52, "팔괘석 상자"},
                                                   {53, "아이템 상자"},
                                                   {54, "신수 알"},
                                                   {56, "정제수"},
                                                   {60, "허리띠"},
                                                   {61, "어깨 보호구"},
                                                   {62, "장갑"},
                                                   {63, "노리개"},
                                                   {64, "팔토시"}};
  const auto name = names.find(iDetailType);
  // A number without an entry gives an empty string.
  return name == names.end() ? "" : name->second;
}

// iDeal is a mask shared with the next two methods: 1 for selling, 2 for trading, 4 for storing. A
// value of 5 can be sold and stored but not traded.
std::string TextData_ItemInfo::GetItemExchangel(int iDeal) const { return iDeal & 2 ? "거래 가능" : "거래 불가능"; }
std::string TextData_ItemInfo::GetItemWarehouse(int iDeal) const {
  return iDeal & 4 ? "창고 보관 가능" : "창고 보관 불가능";
}

// The price matters only when bit 1 is set; otherwise it is ignored, whatever its value.
std::string TextData_ItemInfo::GetItemSell(int iDeal, int price) const {
  return iDeal & 1 ? grouped(price) + " 엽전" : "판매 불가능";
}
