#pragma once
#include "engine/Precompiled.h"
#include "engine/base/Listeners.h"
#include "net/WireTypes.h"

// The words of the character's settings.
enum class SettingArray : int {
  SettingBit_Control_Convenience = 0,
  SettingBit_Control_Search = 1,
  SettingBit_Control_BattleTargeting = 2,
  SettingBit_Control_DropItemGet = 3,
  SettingBit_Alarm = 4,
  SettingBit_Environment = 5,
  SettingBit_ETC = 6,
  SettingBit_Environment_2 = 7
};

// Flags and small numbers travel packed into 32-bit words. A field is read with its mask, written with its width.
namespace GameMain {
constexpr uint32_t GetOut_InBits(uint32_t targetVar, uint32_t initVar, int shift) {
  return (targetVar & initVar << (shift & 31)) >> (shift & 31);
}
constexpr uint32_t BitSplitter_Right(uint32_t src, int start, int size) {  // size 0 or 32: all bits from `start` up
  return src >> (start & 31) & ~0u >> ((32 - size) & 31);
}
// Moves what is packed already up by `Power` bits and puts the next part below it.
constexpr uint32_t Pushbit(uint32_t BaseValue, int Power, uint32_t Pushvalue) {
  return BaseValue << (Power & 31) | Pushvalue;
}
constexpr uint32_t Pushbit(uint32_t BaseValue, int Power, int Pushvalue) {
  if (Pushvalue < 0) throw Failure("a packed part can't be negative");
  return Pushbit(BaseValue, Power, uint32_t(Pushvalue));
}
// The new value isn't cut to its field: give one that fits. A width of 0 is one bit, as 1 is.
constexpr uint32_t SetSettingVar_InBits(uint32_t targetVar, uint32_t controlVar, int shift, int bit) {
  const uint32_t mask = bit <= 1 ? 1 : bit >= 32 ? ~0u : (1u << bit) - 1;
  return controlVar << (shift & 31) | (targetVar & ~(mask << (shift & 31)));
}

// The character's settings, as the server keeps them.
extern State<Array<uint32_t, 8>> uSettings;
extern State<bool> settingsReceived;  // until then every word is 0
extern State<bool> settingsUnsent;    // he has chosen what the server doesn't know yet
extern State<uint32_t> _HiddenSettings;

void SetSetting(const Array<uint32_t, 8>& uSetting);  // a copy has come from the server
void applySettings();                                 // to all that runs by them
void SetTexture_Quality();
void PushFirstSetting();
// After each change. Who shows or follows settings joins.
extern Listeners<> settingsChanged;
}  // namespace GameMain

// One option: some bits of a word. It reads as its value; `set` keeps to its bits, and all follows at once.
struct SettingField {
  SettingArray word;
  int shift, width = 1;
  operator uint32_t() const { return GameMain::BitSplitter_Right(GameMain::uSettings[size_t(word)], shift, width); }
  void set(uint32_t value) const;
};

// Places within some words.
enum class SettingBit_Control_BattleTargeting : int {
  AutoBattlePriority_AttackPc = 0,
  AutoBattlePriority_AttackPc_Order = 1,
  AutoBattlePriority_AttackNpc = 4,
  AutoBattlePriority_AttackNpc_Order = 5,
  AutoBattlePriority_EnemyPc = 8,
  AutoBattlePriority_EnemyPc_Order = 9,
  AutoBattlePriority_QuestNpc = 12,
  AutoBattlePriority_QuestNpc_Order = 13,
  AutoBattlePriority_Search = 16,
  AutoBattlePriority_Search_Order = 17,
  AutoBattlePriority_PreemptiveNpc = 20,
  AutoBattlePriority_PreemptiveNpc_Order = 21,
  AutoPK_On = 25
};
enum class SettingBit_Environment : int {
  Sound_Bgm = 0,
  Sound_BgmVolum = 1,
  Sound_Effect = 8,
  Sound_EffectVolum = 9,
  Sound_Alarm = 16,
  Sound_AlarmVolum = 17,
  Texture_Quality = 24,
  CastleEffect = 26
};
enum class SettingBit_Environment_2 : int {
  Sound_Effect_Distinction = 0,
  Sound_Effect_DistinctionVolume = 1,
  Camera_Shake = 8,
  Camera_ShakeValue = 9,
  Camera_FPS = 16,
  SkillEffect_Off = 17,
  Sinsu_Off = 18,
  Transform_Off = 19
};

namespace Setting {
namespace words {
inline constexpr auto convenience = SettingArray::SettingBit_Control_Convenience,
                      search = SettingArray::SettingBit_Control_Search,
                      battle = SettingArray::SettingBit_Control_BattleTargeting,
                      items = SettingArray::SettingBit_Control_DropItemGet, alarm = SettingArray::SettingBit_Alarm,
                      environment = SettingArray::SettingBit_Environment, other = SettingArray::SettingBit_ETC,
                      environment2 = SettingArray::SettingBit_Environment_2;
}  // namespace words

inline constexpr SettingField
    // --- control
    MannerMode{words::convenience, 0},
    AutoBattleRange{words::convenience, 1, 2},  // 0: none; else an entry of the table's list, from 1
    HpPotion{words::convenience, 3}, HpPotionPercent{words::convenience, 4, 7}, MpPotion{words::convenience, 11},
    MpPotionPercent{words::convenience, 12, 7}, AutoSaveMode{words::convenience, 19, 2},  // after 5, 30, 60 minutes
    SaveModeCancelByPK{words::convenience, 21}, Joystick{words::convenience, 22},
    AwakeningCheck{words::convenience, 23}, HidesOwnTransform{words::convenience, 24},
    HidesOwnSinsu{words::convenience, 25}, HidesNameInBroadcasts{words::convenience, 26},
    CharacterHPBar{words::convenience, 27}, VillageBuff{words::convenience, 28}, SystemMsg{words::convenience, 29},
    OtherPlayersSuho{words::convenience, 31},

    // --- whom the search looks for
    AutoSearch{words::search, 0}, AutoSearchTerm{words::search, 1, 2}, SearchPlayers{words::search, 3},
    SearchPlayerKinds{words::search, 4, 5}, SearchHigherNpcs{words::search, 9},
    SearchHigherNpcKinds{words::search, 10, 3}, SearchNormalNpcs{words::search, 13},
    SearchNormalNpcKinds{words::search, 14, 4}, NPCSearchRange{words::search, 18, 2},
    NormalAttack_Off{words::search, 25},  // casters hunt with their skills alone

    // --- automatic battle, beside the six priorities
    TouchMove{words::battle, 24}, AutoPK{words::battle, 25},

    // --- what is picked up
    WeightLimit{words::items, 0, 3}, ManualGet_GradeLimit{words::items, 3, 2},
    AutoBattleGet_ItemPriority{words::items, 5}, AutoBattleGet_EquipItem_GradeLimit{words::items, 6, 2},
    GetPotions{words::items, 8}, GetMaterials{words::items, 9}, GetUpgradeMaterials{words::items, 10},
    GetOtherConsumables{words::items, 11}, GetOthers{words::items, 12}, AutoBattleGet_DogamItem{words::items, 13},

    // --- notices
    AlarmMail{words::alarm, 0}, AlarmExchange{words::alarm, 1}, AlarmFriend{words::alarm, 2},
    AlarmGuild{words::alarm, 3}, AlarmAlert{words::alarm, 4}, AlarmHit{words::alarm, 5},
    AlarmDanger{words::alarm, 6, 2}, PushNotices{words::alarm, 8}, PushAtNight{words::alarm, 9},
    PartyInvite_Reject{words::alarm, 29, 2},  // 1: of strangers, 2: of all

    // --- sound and picture
    Music{words::environment, 0}, MusicVolume{words::environment, 1, 7}, Effects{words::environment, 8},
    EffectsVolume{words::environment, 9, 7}, AlarmSound{words::environment, 16}, AlarmVolume{words::environment, 17, 7},
    OthersSound{words::environment2, 0}, OthersVolume{words::environment2, 1, 7},
    Texture_Quality{words::environment, 24, 2}, CastleEffect{words::environment, 26, 2},
    Camera_Shake{words::environment2, 8}, Camera_ShakeValue{words::environment2, 9, 7},
    Camera_FPS{words::environment2, 16}, SkillEffect_Off{words::environment2, 17}, Sinsu_Off{words::environment2, 18},
    Transform_Off{words::environment2, 19},

    // --- others
    HitAlarmSeconds{words::other, 0, 8}, HitAlarmVibration_Off{words::other, 8}, HitAlarmSound_Off{words::other, 9},
    Hide_Quest_Arrow{words::other, 10};
}  // namespace Setting
