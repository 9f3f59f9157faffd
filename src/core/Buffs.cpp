#include "core/Buffs.h"

#include "core/Icons.h"
#include "core/Names.h"
#include "core/Texts.h"
#include "data/combat/TextData_BuffInfo.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/base/Clock.h"
#include "engine/base/TextUnits.h"
#include "startup/Constants.h"

Listeners<> PlayData::buffsChanged;
State<csSinsu_ApplyInfo> PlayData::SinsuInfo = fresh;
State<csTransform_ApplyInfo> PlayData::TransformInfo = fresh;
State<csBuff_Villain> PlayData::_VillainDebuff = fresh;

namespace {
float now() { return TimeConvert::realtimeSinceStartup_FromUnixEpoch(); }

// The picture of the item that brings such an effect.
Sprite pictureOfItem(int item) {
  const auto* row = TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.find(item);
  return row ? UIManager::GetSprite(row->strItem_Sprite, AtlasType::BundleIconAtlas) : Sprite{};
}

std::string inGradeColor(int grade, const std::string& name) {
  return TextDataHolder::GetTextData_ItemInfo().GetItemHexColorCodes(grade) + name + "</color>";
}

std::string linesOf(const std::vector<class_SinSuEff>& effects) {
  std::string text;
  for (const class_SinSuEff& effect : effects) {
    if (effect.iStat == 0) break;
    const auto [name, value] = items().statAndValue(effect.iStat, effect.iVer);
    text += (text.empty() ? "" : "\n") + std::string(trimmed(replaced(name, "+", ""))) + " " + value;
  }
  return text;
}
}  // namespace

std::string IBuff_Base::GetText_Time() const {
  if (bPassive()) return {};
  const float left = Get_EndTime() - now();
  if (left < 0) return "-";
  const int seconds = int(left);
  return fmt::format("{:02}:{:02}:{:02}", seconds / 3600, seconds / 60 % 60, seconds % 60);
}

void TimedBuff::lasts(float seconds) {
  _fStartTime = now();
  _fEndTime = _fStartTime + seconds;
}

float TimedBuff::fNomarized_RemainTime() const {
  if (bPassive()) return 1;
  if (_fStartTime == _fEndTime) return 0;
  return std::clamp((now() - _fStartTime) / (_fEndTime - _fStartTime), 0.0f, 1.0f);
}

// --- from the buff table
const _TextData_BuffInfo* csBuff_ApplyInfo::row() const {
  return TextDataHolder::GetTextData_BuffInfo().m_dicTextData_BuffInfo.find(_i32BuffIndex);
}
Sprite csBuff_ApplyInfo::GetSprite() const {
  const auto* buff = row();
  if (!buff) return {};
  const bool ofSkill = buff->iBuff_From == 0 || buff->iBuff_From == 3;
  return UIManager::GetSprite(buff->strBuff_Icon, ofSkill ? AtlasType::BundleSkill : AtlasType::BundleIconAtlas);
}
std::string csBuff_ApplyInfo::GetName() const {
  const auto* buff = row();
  return buff ? buff->strBuff_Name : "";
}
std::string csBuff_ApplyInfo::GetNameAndLevel() const {
  const auto* buff = row();
  return buff && buff->iBuff_From == 0 ? fmt::format("{} Lv.{}", buff->strBuff_Name, buff->iBuff_Level) : GetName();
}
std::string csBuff_ApplyInfo::GetExplain() const {
  const auto* buff = row();
  return buff ? buff->strBuff_Explanation : "";
}
std::string csBuff_ApplyInfo::Get_BuffEffect() const {
  const auto* buff = row();
  return buff ? buff->Get_BuffEffect() : "";
}
enum_SmallBuffType csBuff_ApplyInfo::BuffType() const {
  return IsBuff() ? enum_SmallBuffType::Buff : enum_SmallBuffType::PK_GwangSal_Debuff;
}
bool csBuff_ApplyInfo::IsBuff() const {
  const auto* buff = row();
  return !buff || buff->iBuff_Buff == 0;
}
bool csBuff_ApplyInfo::IsSkillBuff() const {
  const auto* buff = row();
  return !buff || (buff->iBuff_Buff == 0 && buff->iBuff_From == 0);
}
bool csBuff_ApplyInfo::CleanDebuffCheck(int CleansLv) const {
  const auto* buff = row();
  return buff && buff->iBuff_Buff != 0 && CleansLv >= buff->CleansLv;
}

// --- the guardian beast and the transformation
Sprite csSinsu_ApplyInfo::GetSprite() const { return pictureOfItem(30029); }
std::string csSinsu_ApplyInfo::GetName() const { return tr("UI.Tap.BuffList.Suho"); }
std::string csSinsu_ApplyInfo::GetNameAndLevel() const {
  const auto* beast = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.find(_i32SinsuIndex);
  return beast ? inGradeColor(beast->iSinSu_Class, beast->strSinSu_Name) : "";
}
std::string csSinsu_ApplyInfo::Get_BuffEffect() const {
  const auto* beast = TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_SinSuInfo.find(_i32SinsuIndex);
  return beast ? linesOf(beast->List_SinSuEff) : "";
}

Sprite csTransform_ApplyInfo::GetSprite() const { return pictureOfItem(30030); }
std::string csTransform_ApplyInfo::GetName() const { return tr("UI.Tap.BuffList.Transform"); }
std::string csTransform_ApplyInfo::GetNameAndLevel() const {
  const auto* form = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.find(_i32TransformIndex);
  return form ? inGradeColor(form->iTransform_Class, form->strTransform_Name) : "";
}
std::string csTransform_ApplyInfo::Get_BuffEffect() const {
  const auto* form = TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.find(_i32TransformIndex);
  return form ? linesOf(form->List_TransformEff) : "";
}

// --- villains
Sprite csBuff_Villain::GetSprite() const {
  return UIManager::GetSprite("VILLAINDEBUFFICON0001", AtlasType::BundleSkill);
}
std::string csBuff_Villain::GetName() const { return tr("UI.VILLAIN.DEBUFF.NAME.RANK" + std::to_string(_i32Index)); }
std::string csBuff_Villain::GetExplain() const {
  return replaced(tr("UI.VILLAIN.DEBUFF.LIST.RANK" + std::to_string(_i32Index)), "|", "\n");
}

// --- on the strip alone
csSmallBuff::csSmallBuff(enum_SmallBuffType type, int index, Sprite picture, std::string name, float whole, float left,
                         Color color)
    : _Type(type), _i32Index(index), _Sprite(std::move(picture)), _strName(std::move(name)), _Color(color) {
  _fEndTime = now() + left;
  _fStartTime = _fEndTime - std::max(whole, left);
}
bool csSmallBuff::bHasBuff() const { return now() < _fEndTime; }

State<::Buff_PKGrade_MYRemainTime> GameMain::Buff_PKGrade_MYRemainTime = fresh;
void Buff_PKGrade_MYRemainTime::Set(bool isCurType, int pkGrade, float remainTime) {
  *this = {isCurType, pkGrade, remainTime, Clock::realTime() + remainTime / 1000};
}
