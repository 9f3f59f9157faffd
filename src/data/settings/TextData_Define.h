#pragma once
#include "data/CostType.h"
#include "data/TableRow.h"

// What a guild member can donate at once.
struct _SMunpaDonation {
  enum_CostType _costType = enum_CostType::Coin;
  int _i32Exp = 0, _i32GetItemCount = 0, _i32GetDonationValue = 0, _i32Cost = 0;
  int _i32Type = 0;  // the option's number, from 1
};

// The base values of one training level.
struct EachLevelBaseStat {
  int _i32Him = 0, _i32_Con = 0, _i32_Min = 0, _i32_Mastery = 0, _i32_Skill = 0;
};

struct TranningDetailBit {
  int _i32HimBit = 0, _i32ConBit = 0, _i32MinBit = 0, _i32MasteryBit = 0,
      _i32MugongBit = 0;  // widths of the packed stats
  bool _bUseMugong = false;
  bool _bAccept_ResetStat = false;
  bool _bAccept_BangPa_To_Tranning = false;
  bool _bAccept_Tranning_To_BangPa_Gold = false, _bAccept_Tranning_To_BangPaMaster_Gold = false;
  bool _bAccept_Tranning_To_BangPa_Money = false, _bAccept_Tranning_To_BangPaMaster_Money = false;
  bool _bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Money = false;
  bool _bAccept_Traninng_bAccept_Tranning_To_ALLBangPaMembers_Gold = false;
  enum_CostType _CostType_Reset = enum_CostType::Gold;
  int _i32_ResetCost = 500;
  std::vector<EachLevelBaseStat> _List_EachLevelBaseStat_Money, _List_EachLevelBaseStat_Gold;
};

// The operator's tuning values and switches. It is read before all other tables. Most values stay text and are read
// where they matter: by text(), number() and isOn(), which answer for a missing key too.
struct TextData_Define {
  OrderedMap<std::string, std::string> m_dicTextData_Define;

  // Never log or show the values: one of them is a client secret.
  const std::string* find(const std::string& key) const { return m_dicTextData_Define.find(key); }
  bool has(const std::string& key) const { return m_dicTextData_Define.contains(key); }
  const std::string& text(const std::string& key) const {  // empty when the key is missing
    static const std::string none;
    const std::string* value = find(key);
    return value ? *value : none;
  }
  template <class T = int>
  T number(const std::string& key, T otherwise = {}) const {
    const std::string* value = find(key);
    return value ? numberOr<T>(*value, otherwise) : otherwise;
  }
  bool isOn(const std::string& key) const { return text(key) == "1"; }

  bool _bLightOnOff = true, _bActivePartyDungeon = true, _bActiveMultyDonation = false;
  int _i32BinogChangeCount = 0, _i32Bingo_Random_TicketID = 0, _i32Bingo_Choice_TicketID = 0;
  int _i32Party_Dungeon_TicketID = 0, _i32Party_Dungeon_ResultCount = 0;
  std::vector<enum_CostType> List_CostType_RequestCostType;
  std::vector<int> List_CostType_RequestCostValue;
  OrderedMap<int, _SMunpaDonation> m_dicMunpaDonation;
  TranningDetailBit _STranningDetailBit;
  bool _bUseTranningReNewAll = false, _bUseItemProtect = false;
  std::vector<int> List_AutoPlay_AreaValue, List_MiniMap_ShowAreaValue, List_EventCost_Value, List_NPCSearch_AreaValue;
  float _fStandbyDelta = -1;  // seconds
  bool _bActiveInfTower = false;
  int _i32InfTower_MaxEnterCount = 0;
  std::string _strConfirmContent, _strCheckBox_Text;  // the tower's question
  bool _bGroupWar_HideObject = false;
  OrderedMap<int, bool> m_dicEvent_Equipment_Reinforce;
  int _i32_BossArea_EnterCost = 0;
  enum_CostType _CostType_BossArea_EnterCostType = enum_CostType::Coin;
  std::vector<int> _List_i32_BossArea_Tutorial_TalkIndex, _List_i32_BossArea_BuyTicket_TalkIndex;
  uint32_t _i32_Awake_Common_CoolTime = 60;
  std::vector<int> _List_i32_WorldBangPa_Guide_TalkIndex;
  int _i32WorldBangPa_ChargeItemID = 0;
  OrderedMap<int, std::vector<std::string>> Dic_Npc_Funtion_Open_Sound, Dic_Npc_Funtion_Close_Sound;
  OrderedMap<int, bool> Dic_bUsedMap;  // by its place in the list of maps

  bool ReadTextData(const Asset& asset);
  void NpcFuntion_SoundPlay(int npcindex, bool IsOn);  // one of the function's voices, any as likely

 private:
  void readTyped(std::string_view key, std::string_view value);
  void readLists();
  void readMunpaDonation();
  void readTraining();
  void readTrainingRules();
  std::vector<EachLevelBaseStat> trainingLevels(const std::string& key, std::string_view usual,
                                                std::string_view complaint);
  std::vector<int> numbersOf(const std::string& key) const;  // pieces that are none are logged
};

namespace TextDataHolder {
TextData_Define& GetTextData_Define();
}
