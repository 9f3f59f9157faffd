#include "world/characters/FieldBuffs.h"

#include "core/Buffs.h"
#include "core/Icons.h"
#include "core/FieldHooks.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "core/Settings.h"
#include "core/TableHooks.h"
#include "core/TextColors.h"
#include "data/combat/TextData_BuffInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/npcs/TextData_NPCInfo.h"
#include "data/skills/TextData_SpecialSkill.h"
#include "engine/base/Clock.h"
#include "net/Handler.h"
#include "net/packets/Beasts.h"
#include "net/packets/Combat.h"
#include "net/packets/Field.h"
#include "net/packets/Rivals.h"
#include "startup/Constants.h"
#include "startup/definitions/CharacterManage.h"
#include "startup/definitions/SkillHooks.h"
#include "startup/definitions/SkillManage.h"
#include "world/characters/PC.h"
#include "world/effects/Effects.h"
#include "world/effects/EffectsOnField.h"
#include "world/objects/FieldObjectManage.h"

namespace {
const _TextData_BuffInfo* rowOf(int buff) {
  return TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.find(buff);
}
void tellIfMine(const Clickable& who) {
  if (who.isMine()) PlayData::buffsChanged.tell();
}
}  // namespace

void FieldObjectManage::AddApplyBuff(int buff, FieldId target, uint32_t remaining) {
  auto* who = as<Character>(target);
  if (!who) return;
  const auto* row = rowOf(buff);
  if (!row) return Log::error("GameMain AddApplyBuff Error : NoneHasData {}", buff);
  const float now = TimeConvert::realtimeSinceStartup_FromUnixEpoch();
  const float lasts = (remaining != 0 ? float(remaining) : row->iBuff_Time) / _TextData_BuffInfo::S_F_Tick;
  who->DicAddApplyBuff(row->iBuff_Index, row->iBuff_RealIndex, 1, now, now + lasts);
  tellIfMine(*who);
}

void FieldObjectManage::RemeveApplyBuff(int buff, FieldId target) {
  auto* who = as<Character>(target);
  if (!who) return Log::error("GameMain RemeveApplyBuff Error : Not Include liveFieldDic : {}", target);
  const auto* row = rowOf(buff);
  if (!row) return Log::error("GameMain RemeveApplyBuff Error : Not Include TextDataIndex : {}", buff);
  who->DicRemoveApplyBuff(row->iBuff_Index, row->iBuff_RealIndex);
  tellIfMine(*who);
}

// The server says when a buff is over; what items and special skills gave has only its time.
void FieldObjectManage::CheckRemeveApplyBuff() {
  const float now = float(Clock::realTime());
  const auto sweep = [now](auto& effects, auto field, auto end) {
    std::vector<int> over;
    for (const auto& [index, effect] : effects)
      if (effect.*field < now) over.push_back(index);
    for (const int index : over) end(index);
  };
  each<Character>([&](Character& who) {
    sweep(who.dicApplySpecialSkill, &ApplySpecialSkill::_fEndTime,
          [&](int i) { who.DicRemoveSpecialSkillBuff(i), tellIfMine(who); });
    sweep(who.dicApplyItemBuff, &Buff_ApplyInfo::fEndTime, [&](int i) { who.DicRemoveApplyItemBuff(i); });
    sweep(who.dicApplyShort, &Short_ApplyInfo::fEndTime, [&](int i) { who.DicRemoveApplyShort(i); });
    sweep(who.dicApplyBuJeog, &BuJeog_ApplyInfo::fEndTime, [&](int i) { who.DicRemoveApplyBuJeog(i); });
  });
}

std::vector<SharedBuff> PlayData::appliedBuffs() {
  std::vector<SharedBuff> buffs;
  if (const PC* me = FieldObjectManage::myPC.get())
    for (const auto& [index, buff] : me->dicApplyBuff) buffs.push_back(buff);
  return buffs;
}

std::vector<SharedBuff> PlayData::smallBuffs() {
  const PC* me = FieldObjectManage::myPC.get();
  if (!me) return {};
  using enum enum_SmallBuffType;
  std::vector<SharedBuff> buffs;
  const auto add = [&](enum_SmallBuffType type, int index, const Sprite& picture, const std::string& name, float whole,
                       double end, Color color = colors::white) {
    buffs.push_back(
        std::make_shared<csSmallBuff>(type, index, picture, name, whole, float(end - Clock::realTime()), color));
  };
  const auto addItem = [&](enum_SmallBuffType type, int item, float end) {
    if (const auto* row = TextDataHolder::GetTextData_ItemInfo().find(item))
      add(type, item, UIManager::GetSprite(row->strItem_Sprite, AtlasType::BundleIconAtlas), row->GetName(false),
          float(row->iItem_DurationTime) / 1000, end);
  };
  for (const auto& [item, effect] : me->dicApplyShort) addItem(Short, item, effect.fEndTime);
  for (const auto& [item, effect] : me->dicApplyBuJeog) addItem(BuJeog, item, effect.fEndTime);
  for (const auto& [index, skill] : me->dicApplySpecialSkill)
    if (const auto* row = TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.find(index))
      add(SpecialSkill, index, UIManager::GetSprite(row->_strIcon_Name, AtlasType::BundleIconAtlas), row->_strName,
          row->GetDurateTime_For_Second(), skill._fEndTime);
  const auto& grade = GameMain::Buff_PKGrade_MYRemainTime;
  const Color blur = UIManager::GetColorByHexadecimal(UIManager::Get_enum_TextColor(enum_TextColor::Blur));
  if (grade.PkGrade != 0)
    add(PK_ReMain, grade.PkGrade, {.name = "glyph.skull"}, "", grade.RemainTime / 1000, grade.endtime,
        grade.IsCurType ? blur : colors::white);
  return buffs;
}

void GameMain::AddApplyItemBuff(int item, uint32_t remaining) {
  if (PC* me = FieldObjectManage::myPC.get()) me->DicAddApplyItemBuff(item, remaining);
}

// --- other bodies, and beasts at one's side
void FieldObjectManage::AddApply_SinSu(int beast, int skin, FieldId target, int slot, SinsuType type) {
  if (PC* who = as<PC>(target)) who->SetSummonSinSu_New(beast, skin, slot, type);
}

void FieldObjectManage::CharTransform(int sid, int skin, FieldId target, int newPcIndex, PCGrade_4725K grade) {
  const bool known = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.contains(sid);
  PC* who = as<PC>(target);
  if (!who || (!known && grade == PCGrade_4725K::Null)) return;
  who->showTrans = false;
  who->CharTransform(sid, skin, target, newPcIndex, grade);
}
void FieldObjectManage::RevertCharTransform(FieldId target, int pcIndex) {
  PC* who = as<PC>(target);
  if (!who) return;
  who->showTrans = true;
  who->RevertCharTransform(target, pcIndex);
}

void FieldObjectManage::ChgCharactor(int pcIndex, int skin, PCGrade_4725K grade, FieldId unique, int originPcIndex) {
  PC* who = as<PC>(unique);
  if (!who) return Log::error("Not Equipable character:{}", unique);
  who->setOriginPcIndex(originPcIndex);
  // The player's settings can hide his own transformation; others show or hide theirs.
  const bool hidden = who->isMine() ? Setting::HidesOwnTransform != 0 : who->showTrans;
  const TransformInfo& body = who->transformInfo;
  int transform = 0;
  if (who->isMine() && body.i32AwakeTransIndex != 0) {
    pcIndex = body.i32AwakeTransPCIndex;
  } else if (hidden) {
    pcIndex = originPcIndex;
  } else {
    transform = body.iTransformID;
    if (body.i32AwakeTransIndex != 0) pcIndex = body.i32AwakeTransPCIndex;
  }
  CharTransform(transform, skin, unique, pcIndex, grade);
}

// --- what the server tells
namespace {
void showBuff(Character& who, const _TextData_BuffInfo& row, FieldId caster) {
  const std::shared_ptr<csBuff_ApplyInfo> buff = who.dicApplyBuff.get(row.iBuff_Index);
  if (!buff) return;
  if (buff->objEffect) buff->objEffect->get<EffectEndEvent>()->giveBack();  // refreshed: never two of them
  buff->objEffect = nullptr;
  const auto looks = GameMain::_DataInfoManage.GetBuffInfo(row.strBuff_Datainfo);
  if (!looks) return Log::error("버프 인포 에셋 오류 : {}", row.strBuff_Datainfo);
  const BuffInfo::Level& look = looks->levels[row.iBuff_Level > 9 ? 1 : 0];
  if (caster != 0) {
    if (look._IsShake && FieldObjectManage::isMe(caster))
      who.callLater("buff shakes", look._ShakeDelay, [range = look._ShakeRange] { skillfx::shakeCamera(range); });
    GameMain::MakeEffect(look._effectData, who.unique, who.unique);
  }
  GameMain::MakeEffect(look._TargeteffectData, who.unique, who.unique, 0,
                       [its = Ref<Character>(who), index = row.iBuff_Index](SceneObject& effect) {
                         if (its) its->BuffEffectObjAdd(index, &effect);
                       });
  constexpr int heard = 201;
  if (row.iBuff_RealIndex == heard) who.sound("EFF_Sound_Buff");
}

void ReceiveBuffAppear(const SP_BUFF_APPEAR& appeared) {
  FieldObjectManage::AddApplyBuff(appeared.iBuffIndex, appeared.uFieldUnique, appeared.uRemainTime);
  auto* who = FieldObjectManage::as<Character>(appeared.uFieldUnique);
  const auto* row = rowOf(appeared.iBuffIndex);
  if (who && row) showBuff(*who, *row, appeared.dwCasterFieldUnique);
}
void ReceiveBuffOff(const SP_BUFF_OFF& off) { FieldObjectManage::RemeveApplyBuff(off.iBuffIndex, off.uFieldUnique); }

// Stunned, slowed, blind…: with no time named it lasts as long as the table says.
void ReceiveDebuff(const SP_DEBUFF& state) {
  Log::log("SP_DEBUFF : ({} / {} / {}", state.uFieldUnique, state.i32Debuff, state.uRemainTime);
  auto* who = FieldObjectManage::as<Character>(state.uFieldUnique);
  const auto* row = TextDataHolder::GetTextData_SpecialSkill().m_dicTextData_SpecialSkill.find(state.i32Debuff);
  if (!who || !row) return;
  const float lasts = float(state.uRemainTime != 0 ? state.uRemainTime : uint32_t(std::max(row->_i32Duration, 0)));
  who->DicAddSpecialSkill(state.i32Debuff, float(Clock::realTime()) + lasts / 1000);
  constexpr int hits = 1;
  if (GameMain::SkillManage)
    GameMain::SkillManage->SpecialSkillEff(state.i32Debuff, 1, 0, hits, who->unique, who->unique, 0, 0, 0);
  tellIfMine(*who);
}

// What an NPC sells goes to the player, for as long as the item says.
void ReceiveNpcBuff(const SP_Npc_Buff& bought) {
  const auto* npc = bought.iResult == 0
                        ? TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.find(bought.iNpcID)
                        : nullptr;
  const auto* item =
      npc ? TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(npc->iNPC_FunctionVar) : nullptr;
  PC* me = FieldObjectManage::myPC.get();
  if (!item || !me) return;
  if (item->strItem_Model != "0") me->show(item->strItem_Model);
  GameMain::AddApplyItemBuff(item->iItem_Index, uint32_t(item->iItem_DurationTime));
}

// The time that a beast's or a transformation's effect has left.
void ReceiveSinSuBuff(const SP_UI_TIME_SETTING& time) {
  constexpr int transformation = 1;
  const float seconds = float(time._dwTime) / _TextData_BuffInfo::S_F_Tick;
  PC* me = FieldObjectManage::myPC.get();
  if (time._i32Type == transformation) {
    PlayData::TransformInfo._i32TransformIndex = time._i32Index;
    if (time._i32Index != 0)
      PlayData::TransformInfo.lasts(seconds);
    else if (me)
      me->transformInfo.iTransformID = 0;
  } else {
    PlayData::SinsuInfo._i32SinsuIndex = time._i32Index;
    if (time._i32Index != 0)
      PlayData::SinsuInfo.lasts(seconds);
    else if (me)
      me->Arr_summonSinSu[0].Init();
  }
  PlayData::buffsChanged.tell();
}
void ReceiveVillainDebuff(const SP_VILLAIN_DEBUFF_INFO& debuff) {
  PlayData::_VillainDebuff._i32Index = debuff._i32VillainDeBuffIndex;
  PlayData::buffsChanged.tell();
}

using net::Handler;
const Handler onBuff(ReceiveBuffAppear), onOff(ReceiveBuffOff), onDebuff(ReceiveDebuff), onTime(ReceiveSinSuBuff),
    onVillain(ReceiveVillainDebuff), onTalisman(+[](const SP_Bujeog_Buff&) {});  // the client has nothing to do for it
const net::Reply onNpcBuff(ReceiveNpcBuff);

// --- what others ask
template <class Effects>
field::OverlapGroups groupsOf(const Effects& effects) {
  field::OverlapGroups groups;
  for (const auto& [item, effect] : effects) groups.emplace_back(item, effect.iOverLapNum);
  return groups;
}
const Attach sweeps(field::CheckRemeveApplyBuff, FieldObjectManage::CheckRemeveApplyBuff);
const Attach items(field::ItemBuffs, [] {
  const PC* me = FieldObjectManage::myPC.get();
  return me ? groupsOf(me->dicApplyItemBuff) : field::OverlapGroups{};
});
}  // namespace
field::OverlapGroups field::ShortBuffs() {
  const PC* me = FieldObjectManage::myPC.get();
  return me ? groupsOf(me->dicApplyShort) : field::OverlapGroups{};
}
void field::ForgetItemBuff(int item) {
  if (PC* me = FieldObjectManage::myPC.get()) me->DicRemoveApplyItemBuff(item);
}
