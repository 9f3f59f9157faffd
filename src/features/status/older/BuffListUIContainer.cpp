#include "features/status/older/OlderBuffs.h"

#include "core/AddedEffects.h"
#include "core/Castles.h"
#include "core/Growth.h"
#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "data/combat/TextData_AddEffectInfo.h"
#include "data/skills/TextData_SKillInfo.h"
#include "features/eightstones/older/EightStoneRegistCon.h"
#include "ui/Helpers.h"

namespace {
// What has no record of its own: the player's name, the castles of all servers, the eight stones.
class PlainEffect : public IBuff_Base {
 public:
  PlainEffect(enum_SmallBuffType type, std::string picture, std::string name, std::string explain,
              std::string stats = "")
      : type_(type),
        picture_(std::move(picture)),
        name_(std::move(name)),
        explain_(std::move(explain)),
        stats_(std::move(stats)) {}
  Sprite GetSprite() const override { return {.name = picture_}; }
  std::string GetName() const override { return name_; }
  std::string GetExplain() const override { return explain_; }
  std::string Get_BuffEffect() const override { return stats_.empty() ? explain_ : stats_; }
  enum_SmallBuffType BuffType() const override { return type_; }
  int i32Index() const override { return 0; }
  bool bHasBuff() const override { return true; }
  bool bPassive() const override { return true; }

 private:
  enum_SmallBuffType type_;
  std::string picture_, name_, explain_, stats_;
};

bool isWay(const SharedBuff& effect, enum_AddEffectType way) {
  const auto* row = TextDataHolder::GetTextData_AddEffectInfo().m_dicTextData_AddEffectInfo.find(int(way));
  return row && effect->i32Index() == int(way) && effect->GetName() == row->str_EffectName;
}
bool isPassiveSkill(const SharedBuff& effect) {
  const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(effect->i32Index(), -1);
  return row && row->_SkillDetailType == SkillType_New::Passive && row->iSkill_Job != 0 &&
         row->Skill_Name == effect->GetName();
}

// The players' own skills bring it, for good or ill.
bool isOfAJob(int buff) {
  for (const auto& [skill, levels] : TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New)
    for (const auto& [level, row] : levels)
      if (row.BuffInfo_Index == buff && row.iSkill_Job != 0) return true;
  return false;
}

std::vector<SharedBuff> ofSkillsAndTalismans() {
  std::vector<SharedBuff> buffs = PlayData::appliedBuffs();
  std::erase_if(buffs, [](const SharedBuff& buff) { return !isOfAJob(buff->i32Index()); });
  for (const SharedBuff& small : PlayData::smallBuffs())
    if (small->BuffType() == enum_SmallBuffType::BuJeog) buffs.push_back(small);
  return buffs;
}
std::vector<SharedBuff> ofGrowth() {
  using enum enum_AddEffectType;
  const std::vector<SharedBuff> all = addedEffects();
  std::vector<SharedBuff> buffs;
  const auto add = [&](auto... ways) {
    for (const SharedBuff& effect : all)
      if ((isWay(effect, ways) || ...)) buffs.push_back(effect);
  };
  add(ItemDogamBuff, SinsuCollectionBuff);
  if (GameMain::iWorldCastleBuff > 0)
    buffs.push_back(std::make_shared<PlainEffect>(enum_SmallBuffType::WorldCastle, "glyph.shield", "월드 점령지",
                                                  std::to_string(GameMain::iWorldCastleBuff)));
  add(RelicBuff, MunpaBuff);
  if (const std::vector<int> stones = eightstones::on(GameMain::eightStone_SetType); !stones.empty())
    buffs.push_back(std::make_shared<PlainEffect>(enum_SmallBuffType::EightStorn,
                                                  eightstones::row(stones[0])->strES_Icon, "팔괘석",
                                                  fmt::format("{}개", stones.size()), older::effectsOf(stones)));
  buffs.push_back(
      std::make_shared<PlainEffect>(enum_SmallBuffType::PK_Grade, "glyph.person", "성향", grouped(PlayData::Tendency)));
  std::copy_if(all.begin(), all.end(), std::back_inserter(buffs), isPassiveSkill);
  return buffs;
}
}  // namespace

void BuffListUIContainer::onBuilt() {
  UICon_Buff::onBuilt();
  for (const size_t newer : {2, 3}) Text_MainTab[newer].hide();
}
std::vector<SharedBuff> BuffListUIContainer::ofTab(int tab) const {
  return tab == 0 ? ofSkillsAndTalismans() : tab == 1 ? ofGrowth() : std::vector<SharedBuff>{};
}
