#include "data/settings/TextData_Define.h"

#include "core/TableHooks.h"
#include "data/TableRegistry.h"
#include "engine/base/Random.h"
#include "world/sound/SoundService.h"

TABLE("Vovadu_Define", TextData_Define, GetTextData_Define)

namespace {
int numberOf(std::string_view key, std::string_view value) {
  if (const auto number = readNumber<int>(value)) return *number;
  throw TableError(fmt::format("{} holds no number", key));
}

// "3_1"; what is missing or no number is none.
std::pair<std::optional<int>, std::optional<int>> readPair(std::string_view text) {
  const auto parts = split(text, "_");
  if (parts.size() < 2) return {};
  return {readNumber<int>(parts[0]), readNumber<int>(parts[1])};
}

void addVoices(OrderedMap<int, std::vector<std::string>>& voices, std::string_view key, std::string_view value,
               std::string_view side) {
  const auto function = readNumber<int>(key.substr(key.rfind('_') + 1));
  if (!function) Log::log("Npc_Funtion_On Conver Error{}", key);
  std::vector<std::string> clips;
  for (std::string_view clip : split(value, "/")) clips.emplace_back(clip);
  if (!voices.add(function.value_or(0), std::move(clips)))
    Log::log("같은 기능npc 인덱스 사운드 등록 시도 {} : {}", side, function.value_or(0));
}
}  // namespace

bool TextData_Define::ReadTextData(const Asset& asset) {
  const bool whole = eachRow(asset, CrLfRowsNoEnd, [&](TableRow& r) {
    const std::string key(r.cell(0));
    if (key.empty()) return r.endTable();
    m_dicTextData_Define.add(key, std::string(r.cell(1)));
    readTyped(key, r.cell(1));
  });
  readLists();
  readMunpaDonation();
  readTraining();
  return whole;
}

void TextData_Define::readTyped(std::string_view key, std::string_view value) {
  const auto has = [&](std::string_view part) { return key.find(part) != key.npos; };
  const auto number = [&] { return numberOf(key, value); };

  if (has("Npc_Funtion_ON_")) addVoices(Dic_Npc_Funtion_Open_Sound, key, value, "ON");
  if (has("Npc_Funtion_OFF_") && value != "0" && !value.empty())
    addVoices(Dic_Npc_Funtion_Close_Sound, key, value, "OFF");
  if (has("LightFuntion")) _bLightOnOff = number() != 0;
  if (has("PartyDungeonTab")) _bActivePartyDungeon = number() != 0;
  if (has("MultyDonation")) _bActiveMultyDonation = number() != 0;
  if (has("BingoChangeCount")) _i32BinogChangeCount = number();
  if (has("BingoChoiceID")) _i32Bingo_Choice_TicketID = number();
  if (has("BingoRandomID")) _i32Bingo_Random_TicketID = number();
  if (has("PartyDungeon_TicketID")) _i32Party_Dungeon_TicketID = number();
  if (has("Int_Tower_MaxCount")) _i32InfTower_MaxEnterCount = number();
  if (has("PartyDungeon_Ticket_ResultCount")) _i32Party_Dungeon_ResultCount = number();
  if (has("WorldBangPa_ChargeItem_ID")) _i32WorldBangPa_ChargeItemID = number();
  if (has("Tranning_ReNewAll")) _bUseTranningReNewAll = number() != 1;  // 1 selects the older screens
  if (has("Inf_Tower")) _bActiveInfTower = number() == 1;
  if (has("GroupWar_BG_HideObj")) _bGroupWar_HideObject = number() == 1;
  if (has("UseItemProtect")) _bUseItemProtect = number() == 1;
  if (has("InfinityTower_Confirm")) _strConfirmContent = value;
  if (has("InfinityTower_CheckBox")) _strCheckBox_Text = value;
  if (key == "MapIndex_Open") {
    int place = 0;
    for (int open : readNumbers(value)) Dic_bUsedMap.add(place++, open == 1);
  }
}

void TextData_Define::readLists() {
  for (std::string_view piece : split(text("Request_RefleshCostValue"), "/"))
    if (const auto [cost, kind] = readPair(piece); cost && kind) {
      List_CostType_RequestCostValue.push_back(*cost);
      List_CostType_RequestCostType.push_back(*kind == 0 ? enum_CostType::Coin : enum_CostType::Silver);
    }
  List_AutoPlay_AreaValue = readNumbers(text("AutoPlay_AreaValue"), "/", BadPiece::Skip);
  List_EventCost_Value = readNumbers(text("EventCost"), "/", BadPiece::Skip);
  try {
    List_MiniMap_ShowAreaValue = readNumbers(text("MiniMap_ShowTileScale"));
  } catch (const TableError&) {
    List_MiniMap_ShowAreaValue = {10, 20, 30, 40};
  }
  for (std::string_view piece : split(text("Event_Equipment_Reinforce"), "/"))
    if (const auto [index, flag] = readPair(piece); index && flag)
      m_dicEvent_Equipment_Reinforce.add(*index, *flag != 0);

  if (has("StandbyDelta")) _fStandbyDelta = number("StandbyDelta", -1000) / 1000.f;
  _i32_BossArea_EnterCost = number("BossArea_EnterCost");
  _CostType_BossArea_EnterCostType = enum_CostType(number("BossArea_EnterCostType"));
  _i32_Awake_Common_CoolTime = number<uint32_t>("Awake_Common_CoolTime", 60);
  _List_i32_BossArea_Tutorial_TalkIndex = numbersOf("BossArea_Tutorial_TalkIndexList");
  _List_i32_BossArea_BuyTicket_TalkIndex = numbersOf("BossArea_BuyTicket_TalkIndexList");
  _List_i32_WorldBangPa_Guide_TalkIndex = numbersOf("WorldBangPa_Guide_TalkIndexList");
  List_NPCSearch_AreaValue = numbersOf("NPCSearch_AreaValue");
}

std::vector<int> TextData_Define::numbersOf(const std::string& key) const {
  std::vector<int> numbers;
  if (!has(key)) return numbers;
  for (std::string_view piece : split(text(key), "/")) {
    if (const auto number = readNumber<int>(piece))
      numbers.push_back(*number);
    else
      Log::log("{}: \"{}\" is no number", key, piece);
  }
  return numbers;
}

void TextData_Define::readMunpaDonation() {
  if (!has("MunpaDonation")) return;
  int option = 0;
  for (std::string_view entry : split(text("MunpaDonation"), "|")) {
    ++option;
    const auto fields = split(entry, "/");
    if (fields.size() < 5) {
      Log::error("디파인 문서 문파기부값 비어있음");
      m_dicMunpaDonation.add(option, {enum_CostType::Coin, 10, 30, 10, 50000, option});
      continue;
    }
    const auto field = [&](int at) { return numberOr(fields[at], 0); };
    const enum_CostType cost = field(0) == 1 ? enum_CostType::Gold : enum_CostType::Coin;
    m_dicMunpaDonation.add(option, {cost, field(1), field(2), field(3), field(4), option});
  }
}

void TextData_Define::readTraining() {
  TranningDetailBit& bits = _STranningDetailBit;
  int* const widths[] = {&bits._i32HimBit, &bits._i32ConBit, &bits._i32MinBit, &bits._i32MasteryBit,
                         &bits._i32MugongBit};
  const auto given = split(text("Tranning_AddStat_Bit"), "/");
  for (size_t i = 0; i < std::min(given.size(), std::size(widths)); ++i) *widths[i] = numberOr(given[i], 0);

  bits._List_EachLevelBaseStat_Money = trainingLevels("Traninng_BaseStat_Money", "{2/2/2/2/2}",
                                                      "(_STranningDetailBit._List_EachLevelBaseStat_Money Error");
  bits._List_EachLevelBaseStat_Gold =
      trainingLevels("Traninng_BaseStat_Gold", "{4/4/4/4/4}", "(_STranningDetailBit.Traninng_BaseStat_Gold Error");
  readTrainingRules();
}

// Each level's five values stand in braces. A missing key gets ten levels of `usual`.
std::vector<EachLevelBaseStat> TextData_Define::trainingLevels(const std::string& key, std::string_view usual,
                                                               std::string_view complaint) {
  if (!has(key)) {
    std::string value;
    for (int level = 0; level < 10; ++level) value += usual;
    m_dicTextData_Define.add(key, value);
  }
  std::vector<EachLevelBaseStat> levels;
  const std::string values = replaced(text(key), "{", "");
  for (std::string_view part : split(values, "}")) {
    const auto v = readNumbers(part, "/", BadPiece::Skip);
    if (v.size() == 5) levels.push_back({v[0], v[1], v[2], v[3], v[4]});
  }
  if (levels.empty()) {
    levels.push_back({2, 2, 2, 2, 2});
    Log::error("{}", complaint);
  }
  return levels;
}

void TextData_Define::readTrainingRules() {
  TranningDetailBit& bits = _STranningDetailBit;
  const auto setting = [&](const std::string& key, auto use) {
    const std::string* value = find(key);
    if (!value) return;
    const auto number = readNumber<int>(*value);
    if (!number)
      Log::error("Define Error -{}", key);
    else
      use(*number);
  };
  const std::pair<const char*, bool*> switches[] = {
      {"BangPa_To_Tranning", &bits._bAccept_BangPa_To_Tranning},
      {"Tranning_To_BangPa", &bits._bAccept_Tranning_To_BangPa_Gold},
      {"Tranning_To_BangPaMaster", &bits._bAccept_Tranning_To_BangPaMaster_Gold},
      {"Tranning_To_BangPa_Money", &bits._bAccept_Tranning_To_BangPa_Money},
      {"Tranning_To_BangPaMaster_Money", &bits._bAccept_Tranning_To_BangPaMaster_Money},
      {"Tranning_To_BangPaMembers_Money", &bits._bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Money},
      {"Tranning_To_BangPaMembers_Gold", &bits._bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Gold},
      {"ResetStat", &bits._bAccept_ResetStat},
  };
  for (const auto& [name, on] : switches)
    setting(std::string("Traninng_bAccept_") + name, [on = on](int value) { *on = value != 0; });
  setting("Traninng_bAccept_ResetStat_CostType", [&](int value) { bits._CostType_Reset = enum_CostType(value); });
  setting("Traninng_bAccept_ResetStat_Cost", [&](int value) { bits._i32_ResetCost = value; });
}

void TextData_Define::NpcFuntion_SoundPlay(int npcindex, bool IsOn) {
  const auto& voices = IsOn ? Dic_Npc_Funtion_Open_Sound : Dic_Npc_Funtion_Close_Sound;
  const std::vector<std::string>* clips = voices.find(npcindex);
  if (!clips || clips->empty()) return Log::log("등록 안된 사운드 재생 시도 NpcFuntion_SoundPlay :{} ", npcindex);
  GameMain::PlayVoice((*clips)[size_t(Random::below(int(clips->size())))]);
}
