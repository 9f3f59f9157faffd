#include "data/settings/TextData_Define.h"

#include "core/TableHooks.h"
#include "data/TableRegistry.h"
#include "engine/base/Random.h"

TABLE("Vovadu_Define", TextData_Define, GetTextData_Define)

namespace {
int numberOf(std::string_view key, std::string_view value) {
  if (const auto number = readNumber<int>(value)) return *number;
  throw TableError(fmt::format("{} holds no number", key));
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
  const auto append = [&](std::vector<int>& to, const char* key) {
    const std::string* value = find(key);
    if (!value) return;
    for (int number : readNumbers(*value, "/", BadPiece::Skip)) to.push_back(number);
  };
  const auto appendLogged = [&](std::vector<int>& to, const char* key) {
    const std::string* value = find(key);
    if (!value) return;
    for (std::string_view piece : split(*value, "/")) {
      if (const auto number = readNumber<int>(piece)) to.push_back(*number);
      else Log::log("{}: \"{}\" is no number", key, piece);
    }
  };

  for (std::string_view piece : split(text("Request_RefleshCostValue"), "/")) {
    const auto parts = split(piece, "_");
    if (parts.size() < 2) continue;
    const auto cost = readNumber<int>(parts[0]), kind = readNumber<int>(parts[1]);
    if (!cost || !kind) continue;
    List_CostType_RequestCostValue.push_back(*cost);
    List_CostType_RequestCostType.push_back(*kind == 0 ? enum_CostType::Coin : enum_CostType::Silver);
  }
  append(List_AutoPlay_AreaValue, "AutoPlay_AreaValue");
  append(List_EventCost_Value, "EventCost");

  try {
    List_MiniMap_ShowAreaValue = readNumbers(text("MiniMap_ShowTileScale"));
  } catch (const TableError&) {
    List_MiniMap_ShowAreaValue = {10, 20, 30, 40};
  }

  for (std::string_view piece : split(text("Event_Equipment_Reinforce"), "/")) {
    const auto parts = split(piece, "_");
    if (parts.size() < 2) continue;
    const auto index = readNumber<int>(parts[0]), flag = readNumber<int>(parts[1]);
    if (index && flag) m_dicEvent_Equipment_Reinforce.add(*index, *flag != 0);
  }

  if (has("StandbyDelta")) _fStandbyDelta = number("StandbyDelta", -1000) / 1000.f;
  _i32_BossArea_EnterCost = number("BossArea_EnterCost");
  _CostType_BossArea_EnterCostType = enum_CostType(number("BossArea_EnterCostType"));
  _i32_Awake_Common_CoolTime = number<uint32_t>("Awake_Common_CoolTime", 60);
  appendLogged(_List_i32_BossArea_Tutorial_TalkIndex, "BossArea_Tutorial_TalkIndexList");
  appendLogged(_List_i32_BossArea_BuyTicket_TalkIndex, "BossArea_BuyTicket_TalkIndexList");
  appendLogged(_List_i32_WorldBangPa_Guide_TalkIndex, "WorldBangPa_Guide_TalkIndexList");
  appendLogged(List_NPCSearch_AreaValue, "NPCSearch_AreaValue");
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
  int* const widths[] = {&bits._i32HimBit, &bits._i32ConBit, &bits._i32MinBit, &bits._i32MasteryBit, &bits._i32MugongBit};
  const auto given = readNumbers(text("Tranning_AddStat_Bit"), "/", BadPiece::Skip);
  for (size_t i = 0; i < std::min(given.size(), std::size(widths)); ++i) *widths[i] = given[i];

  const auto levels = [&](const std::string& key, std::string_view each, std::vector<EachLevelBaseStat>& to,
                          std::string_view error) {
    if (!has(key)) {
      std::string value;
      for (int level = 0; level < 10; ++level) value += each;
      m_dicTextData_Define.add(key, value);
    }
    const std::string values = replaced(text(key), "{", "");
    for (std::string_view part : split(values, "}")) {
      const auto v = readNumbers(part, "/", BadPiece::Skip);
      if (v.size() == 5) to.push_back({v[0], v[1], v[2], v[3], v[4]});
    }
    if (!to.empty()) return;
    to.push_back({2, 2, 2, 2, 2});
    Log::error("{}", error);
  };
  levels("Traninng_BaseStat_Money", "{2/2/2/2/2}", bits._List_EachLevelBaseStat_Money,
         "(_STranningDetailBit._List_EachLevelBaseStat_Money Error");
  levels("Traninng_BaseStat_Gold", "{4/4/4/4/4}", bits._List_EachLevelBaseStat_Gold,
         "(_STranningDetailBit.Traninng_BaseStat_Gold Error");

  const auto setting = [&](const std::string& key, auto use) {
    const std::string* value = find(key);
    if (!value) return;
    const auto number = readNumber<int>(*value);
    if (!number) Log::error("Define Error -{}", key);
    else use(*number);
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
  field::PlayVoice((*clips)[size_t(Random::below(int(clips->size())))]);
}
