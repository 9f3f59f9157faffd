#include "devtools/ingame/Debugging_Skill_Frame.h"

#include "data/characters/TextData_PCInfo.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "devtools/Tools.h"
#include "engine/base/Random.h"
#include "engine/scene/Scenes.h"
#include "net/DetailWords.h"
#include "net/packets/Combat.h"
#include "net/packets/Field.h"
#include "world/characters/Character.h"
#include "world/characters/FieldBuffs.h"
#include "world/combat/Combat.h"
#include "world/effects/GOPoolManager.h"
#include "world/map/Tiles.h"
#include "world/objects/FieldMessages.h"
#include "world/objects/FieldObjectManage.h"

using devtools::written;

namespace {
constexpr int always = -1;

template <class T>
const T& anyOf(const std::vector<T>& all) {
  return all.at(size_t(Random::below(int(all.size()))));
}
template <class Map>
uint32_t anyKeyOf(const Map& rows) {  // 0: there is none
  return rows.empty() ? 0 : uint32_t(anyOf(rows.keys()));
}

const std::vector<int>& skills(bool attacks) {
  static State<std::array<std::vector<int>, 2>> lists = freshPerRun;
  std::vector<int>& list = lists[attacks];
  const TextData_SKillInfo& table = TextDataHolder::GetTextData_SKillInfo();
  if (list.empty())
    for (const int sid : table.m_dicTextData_SKillInfo_New.keys()) {
      const auto* row = table.GetBasicSkillData(sid, -1);
      const bool shows = row->SkillInfo_Name != "0";  // passive ones don't
      if (shows && row->IsAttackTypeSkill() == attacks) list.push_back(sid);
    }
  return list;
}

std::optional<Cell> freeTileNear(Cell middle) {
  for (int tries = 0, around = 8; tries <= 300; ++tries) {
    const Cell tile{middle.x + Random::between(-around, around), middle.y + Random::between(-around, around)};
    if (GameMain::IsTileAvailable(tile)) return tile;
    if (tries % 10 == 9) ++around;
  }
  return {};
}

PC_Info_New MakeRandomPCInfo(FieldId Unique) {
  PC_Info_New info;
  info.name = std::to_string(Unique.value);
  info.dwDetail = uint32_t(Random::below(2)) | uint32_t(Random::between(1, 6)) << 5;  // sex and job: his own body
  info.dwDetail2 = anyKeyOf(TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo);
  info.dwDetail3 = anyKeyOf(TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo) << 16;
  info._iDetail6 = anyKeyOf(TextDataHolder::GetTextData_SinSuInfo().m_dicTextData_Each_SinSuInfo);
  info._Character_Info.currentHP = 99999999;
  return info;
}
}  // namespace

// --- who is there

void Debugging_Skill_Frame::Clcik_AddCharacter() {
  if (const auto count = written<int>(Text_AddLiveFieldDicCount)) AddCharacter(*count);
}
void Debugging_Skill_Frame::AddCharacter(int Num) {
  const Clickable* me = FieldObjectManage::me();
  for (; me && Num > 0; --Num) {
    const std::optional<Cell> tile = freeTileNear(me->finaltilexy);
    if (!tile) break;
    FieldId unique;
    while (!unique || FieldObjectManage::find(unique)) unique = FieldId(1u << 31 | uint32_t(Random::below(INT32_MAX)));
    NetworkProcess::ReceiveAppear({.dwFieldUnique = unique,
                                   ._PC_Info = MakeRandomPCInfo(unique),
                                   ._position = NetworkMain::CombineXY(tile->x, tile->y),
                                   ._detail = uint32_t(Random::between(100, 300)) << 8,
                                   ._detail3 = uint32_t(Random::between(100, 300)),
                                   ._AttakSpeed = 100});
    liveFieldDic[unique] = false;
  }
  Check_liveField_With_GameMain();
  RandomBuffCharacterCount = int(liveFieldDic.size()) / 3;
}
void Debugging_Skill_Frame::RemoveAllCharacter() {
  AttackStop();
  constexpr int fades = 25370;
  for (const FieldId unique : std::exchange(liveFieldDic, {}).keys())
    if (FieldObjectManage::find(unique)) NetworkProcess::Disappearf(unique, fades, true);
  Check_liveField_With_GameMain();
}
void Debugging_Skill_Frame::Check_liveField_With_GameMain() {
  liveFieldDic.eraseIf([](FieldId unique, bool) { return !FieldObjectManage::find(unique); });
  Text_TestLiveFieldDicCount = liveFieldDic.size();
}
void Debugging_Skill_Frame::onFrame() {
  if (const auto effects = Scenes::findComponent<GOPoolManager>()) Text_CurFarticleCount = effects->LiveCount();
  Check_liveField_With_GameMain();
}

// --- they fight

void Debugging_Skill_Frame::onBuilt() {
  listed_ = skills(true);
  listed_.insert(listed_.end(), skills(false).begin(), skills(false).end());
  std::vector<std::string> names{"모든 무공"};
  for (const int sid : listed_)
    names.push_back(TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(sid, -1)->Skill_Name);
  Dropdown_Skill.options(names);
}
int Debugging_Skill_Frame::skill(bool attacks) const {
  const int chosen = int(Dropdown_Skill.value());
  return chosen == 0 ? anyOf(skills(attacks)) : listed_.at(size_t(chosen - 1));
}

// The client plays both steps of a skill, as if the server had told of them.
void Debugging_Skill_Frame::DummySkill(uint32_t result, int sid, FieldId who, FieldId target) {
  const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(sid, -1);
  if (!row || !liveFieldDic.contains(who) || !liveFieldDic.contains(target)) return;
  const bool attacks = row->IsAttackTypeSkill();
  const uint32_t damage = attacks ? uint32_t(Random::below(100)) : 0;
  for (const int step : {0, 1})
    NetworkProcess::ReceiveSkill({._result = result,
                                  .iSkillIndex = uint32_t(sid),
                                  .iSkillLv = 1,
                                  .Type = step,
                                  .dwFieldUnique1 = who,
                                  .dwFieldUnique2 = attacks ? target : who,
                                  .uDamage = damage,
                                  ._i32SkillProficiency = 1});
}

void Debugging_Skill_Frame::Click_Battle() { _IE_AttackStart.running() ? AttackStop() : AttackStart(); }
void Debugging_Skill_Frame::AttackStart() {
  if (liveFieldDic.size() < 2 || skills(true).empty()) return Log::log("IE_AttackStart 상단");
  _IE_AttackStart.stop();
  _IE_AttackStart = start(IE_AttackStart());
  SkillFrameTest_Buff.stop();
  SkillFrameTest_Buff = start(repeat(&Debugging_Skill_Frame::TestToFrame_NoAtk_Auto, always, 30));
  Text_Battle_Start = "전투정지";
}
void Debugging_Skill_Frame::AttackStop() {
  if (!_IE_AttackStart.running()) return;
  _IE_AttackStart.stop();
  SkillFrameTest_Buff.stop();
  Text_Battle_Start = "전투시작";
}
Routine Debugging_Skill_Frame::IE_AttackStart() {
  const uint32_t movement = uint32_t(Random::between(1, 10)) << 16;
  while (liveFieldDic.size() >= 2) {
    if (B_Test) Log::log("IE_AttackStart 실행중");
    const std::vector<FieldId> dummies = liveFieldDic.keys();
    for (const FieldId who : dummies) {
      const auto* fighter = FieldObjectManage::as<Character>(who);
      if (!fighter || fighter->IsActing()) continue;
      FieldId target = who;
      while (target == who) target = anyOf(dummies);
      DummySkill(movement, skill(true), who, target);
    }
    co_await nextFrame;
  }
  Log::log("IE_AttackStart 상단");
  AttackStop();
}

Routine Debugging_Skill_Frame::repeat(void (Debugging_Skill_Frame::*pass)(), int times, float delay) {
  for (int i = 0; times == always || i < times; ++i) {
    (this->*pass)();
    co_await seconds(delay);
  }
}

void Debugging_Skill_Frame::ClickTestAtt() {
  const auto asked = written<int>(Text_AttackCount);
  const auto pause = written<float>(Text_AttackDelay);
  if (!asked || !pause) return;
  const bool tooMuch = *asked > 20 && *pause < 0.3f;
  const int count = tooMuch ? 10 : *asked;
  const float delay = tooMuch ? 0.3f : *pause;
  SkillFrameTest_ATK.stop();
  if (count < 1) return;
  Text_AttackCount = count;
  Text_AttackDelay = fmt::format("{}", delay);
  SkillFrameTest_ATK = start(repeat(&Debugging_Skill_Frame::TestToFrame, count, delay));
}
void Debugging_Skill_Frame::TestToFrame() {  // refusals are among them
  uint32_t result = PushBit(0, Random::below(100) < 25, 1, 1);
  result = PushBit(result, uint32_t(Random::between(1, 100)), 12, 3);
  result = PushBit(result, uint32_t(Random::between(1, 10)), 4, 15);
  const std::vector<FieldId> dummies = liveFieldDic.keys();
  if (skills(true).empty()) return;
  for (const FieldId who : dummies) DummySkill(result, skill(true), who, anyOf(dummies));
}

// --- and strengthen themselves

void Debugging_Skill_Frame::Click_Repeat_Buff() {
  const auto count = written<int>(Text_AutoBuffCharacterCount);
  const auto pause = written<float>(Text_AutoBuffdelay);
  if (!count || !pause) return;
  SkillFrameTest_Buff.stop();
  if (*count < 1) return;
  const float delay = std::max(*pause, 0.3f);
  RandomBuffCharacterCount = *count;
  Text_AutoBuffdelay = fmt::format("{}", delay);
  SkillFrameTest_Buff = start(repeat(&Debugging_Skill_Frame::TestToFrame_NoAtk_Auto, *count, delay));
}
void Debugging_Skill_Frame::TestToFrame_NoAtk_Auto() {
  if (liveFieldDic.empty() || skills(false).empty()) return;
  const uint32_t movement = uint32_t(Random::between(1, 10)) << 16;
  const std::vector<FieldId> dummies = liveFieldDic.keys();
  for (int i = 0; i < RandomBuffCharacterCount; ++i) {
    const FieldId who = anyOf(dummies);
    DummySkill(movement, skill(false), who, who);
  }
}
void Debugging_Skill_Frame::RemoveAllBuff() {
  for (const FieldId unique : liveFieldDic.keys())
    if (const auto* who = FieldObjectManage::as<Character>(unique))
      for (const int buff : who->dicApplyBuff.keys()) FieldObjectManage::RemeveApplyBuff(buff, unique);
}

// --- notes

void Debugging_Skill_Frame::Click__ValueUpdate() {
  checksFrames_ = !checksFrames_;
  Text_ValueChecker = checksFrames_ ? "프레임 확인중..." : "프레임 체크중지";
}
void Debugging_Skill_Frame::Test_Cancle() {
  Log::log("{}", _IE_AttackStart.running());
  Log::log("{} / {}", liveFieldDic.size(), FieldObjectManage::liveFieldDic.size());
}
