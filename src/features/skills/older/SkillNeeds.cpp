#include "features/skills/older/SkillNeeds.h"

#include "core/Icons.h"
#include "core/Items.h"
#include "core/Player.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/skills/SkillTexts.h"
#include "ui/services/SimpleNamingCon.h"

State<OrderedMap<int, SkillNeeds>> GameMain::skillNeeds = freshPerRun;

SkillNeeds older::needsOf(int skill) {
  if (const SkillNeeds* const asked = GameMain::skillNeeds.find(skill)) return *asked;
  const auto* const book = skills::bookOf(skill);
  return book ? SkillNeeds{.level = book->iItem_UseLimitLevel, .items = {{book->iItem_Index, 1}}} : SkillNeeds();
}

namespace {
bool colored(Widget& text, bool met) {
  UIManager::SetTextColor(met ? enum_TextColor::White : enum_TextColor::Red, text);
  return met;
}
}  // namespace

void SkillShopNeedItemListItem::Set(int item, int count) {
  const bool enough = GameMain::GetInvenItemCount(item) >= count;
  ItemIcon->SetItemIcon(item, 0, true);
  Text_NeedCnt = count;
  Image_InActive.shown(!colored(Text_NeedCnt, enough));
}

void SkillNeedCon::onBuilt() {
  NeedItems.fill([this](SkillShopNeedItemListItem& row, int i) {
    const auto items = older::needsOf(skill_).items;
    const int item = items.keys().at(size_t(i));
    row.Set(item, items.at(item));
  });
}
bool SkillNeedCon::show(int skill) {
  const SkillNeeds needs = older::needsOf(skill_ = skill);
  const auto* const before = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(needs.skill, -1);
  const auto& learnt = GameMain::holdSkill;
  setActive(skill != 0);
  bool all = skill != 0 && !learnt.contains(skill);
  Text_NoNeed.shown(!before && needs.items.empty());
  NeedSkill.shown(before);
  if (before) {
    Text_NeedSkill = before->Skill_Name;
    Image_NeedSkillIcon.sprite(UIManager::GetSprite(before->Skill_Icon, AtlasType::BundleSkill).name);
    Image_NeedSkillInActive.shown(!learnt.contains(needs.skill));
    all &= colored(Text_NeedSkill, learnt.contains(needs.skill));
  }
  const bool hasItems = std::all_of(needs.items.begin(), needs.items.end(), [](const auto& item) {
    return GameMain::GetInvenItemCount(item.first) >= item.second;
  });
  Text_NeedItem.shown(!needs.items.empty());
  all &= colored(Text_NeedItem, hasItems);
  NeedItems.count(needs.items.size());
  Text_NeedCoin = needs.coins;
  all &= colored(Text_NeedCoin, GameMain::money >= needs.coins);
  Text_NeedStat = tr("SYSTEM.NEED_LEVEL", {{"<LEVEL>", needs.level ? std::to_string(needs.level) : "-"}});
  return colored(Text_NeedStat, player::level() >= needs.level) && all;
}
void SkillNeedCon::ClickNeedSkill() {
  if (SimpleNamingCon* const tags = SimpleNamingCon::get())
    tags->ClickPicture(Text_NeedSkill.text(), Image_NeedSkillIcon.object());
}
