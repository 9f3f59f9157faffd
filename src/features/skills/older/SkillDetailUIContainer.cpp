#include "features/skills/older/SkillDetailUIContainer.h"

#include "core/PlayData.h"
#include "core/Player.h"
#include "core/Skills.h"
#include "data/items/TextData_ItemInfo.h"
#include "features/draws/older/ItemMakeAcquireInfo.h"
#include "features/skills/SkillMessages.h"
#include "features/skills/SkillTexts.h"
#include "features/skills/older/OlderSkillTexts.h"
#include "features/skills/older/SkillNeeds.h"
#include "features/skills/older/SkillUIContainer.h"
#include "ui/dialogs/ConfirmManager.h"
#include "ui/dialogs/Questions.h"
#include "ui/dialogs/ResultDialogs.h"
#include "ui/framework/OlderWindows.h"

namespace {
const TextData_SKillInfo& table() { return TextDataHolder::GetTextData_SKillInfo(); }
}  // namespace

void SkillDetailUIContainer::SkillDetailOpen(int keyIndex, bool bReset) {
  if (bReset) UpgradePoint = 0;
  if (!table().GetBasicSkillData(keyIndex, -1)) return Log::log("ItemDetailOpen Error : 없는 스킬을 열었다?..");
  const SkillData* const held = GameMain::holdSkill.find(keyIndex);
  const int added = held ? held->iSkillAddLevel : 0;
  SkillIndex = keyIndex;
  SkillLv = held ? held->iSkillLevel : 1;
  ActiveSkillBtnContainer.shown(held);
  InActiveSkillBtnContainer.shown(!held);
  above<SkillUIContainer>(*this).SetText(PlayData::_Stat.BonusSkillPoint - UpgradePoint);
  SetBtn();

  const auto& row = skills::mine(SkillIndex);
  const int level = added + SkillLv + UpgradePoint;
  Text_SkillLv = fmt::format("{} / {}", SkillLv + UpgradePoint, table().GetMaxLevel(SkillIndex));
  Text_Name = fmt::format("{} Lv{}", row.Skill_Name, SkillLv) +
              (added > 0 ? fmt::format("<color=#00ff00> (+{})</color>", added) : "");
  Text_TopExplain =
      older::indented(older::introduced(row) + "\n" +
                      tr("SYSTEM.SKILL_LEVEL_EXPALIN", {{"<LEVEL>", std::to_string(level)}}) + GetSkillExplain(level));
  show();
  readFromTop(*this);
}
void SkillDetailUIContainer::SkillDetailUpdate() {
  const SkillData* const held = GameMain::holdSkill.find(SkillIndex);
  SkillDetailOpen(SkillIndex, held && held->iSkillLevel != SkillLv);  // its points are in it now
}

std::string SkillDetailUIContainer::GetSkillExplain(int level) const {
  const auto* const row = table().GetBasicSkillData(SkillIndex, level);
  if (!row) return tr("SYSTEM.SKILL_MAX_LEVEL");
  const int needed = older::needsOf(SkillIndex).level;
  std::string limit = std::to_string(needed);
  if (player::level() < needed) limit = "<color=#ff0000>" + limit + "</color>";
  return (needed > 0 ? tr("SYSTEM.SKILL_LIMIT_LEVEL") + limit + "\n" : "") + older::costsOf(*row, false) +
         older::effectOf(*row);
}

bool SkillDetailUIContainer::canRise() const {
  return SkillLv + UpgradePoint < table().GetMaxLevel(SkillIndex) && PlayData::_Stat.BonusSkillPoint > UpgradePoint;
}
void SkillDetailUIContainer::SetBtn() {
  const bool added = UpgradePoint > 0;
  usable(Button_Apply, added && player::level() >= older::needsOf(SkillIndex).level);
  usable(Button_Cancel, added);
  usable(Button_Plus, canRise());
}
void SkillDetailUIContainer::PlusClick() {
  if (!canRise()) return;
  ++UpgradePoint;
  SkillDetailOpen(SkillIndex, false);
}
void SkillDetailUIContainer::CancelClick() {
  if (UpgradePoint > 0) SkillDetailOpen(SkillIndex, true);
}

void SkillDetailUIContainer::settle(const std::function<void()>& thenGoOn) {
  if (UpgradePoint < 1) return thenGoOn();
  const int skill = SkillIndex, level = SkillLv + UpgradePoint;
  const auto answered = [=](bool confirmed) {
    if (confirmed) NetworkMain::SkillUpgrade(skill, 0, level);
    thenGoOn();
  };
  olderDialog<ConfirmManager>().SetConfirm(1, tr("UI.CONFIRM.UPGRADE_TRY"), Asker(*this).hears(answered), "알림", false,
                                           "확인");
}
void SkillDetailUIContainer::CloseClick() {
  settle([this] { Close(); });
}
void SkillDetailUIContainer::Close() {
  SkillIndex = UpgradePoint = 0;
  hide();
  auto& window = above<SkillUIContainer>(*this);
  window.DeSelect();
  window.SetText(PlayData::_Stat.BonusSkillPoint);
}
void SkillDetailUIContainer::ClickAcquireInfo() {
  const auto* const book = GameMain::holdSkill.contains(SkillIndex) ? nullptr : skills::bookOf(SkillIndex);
  if (book) older::window<ItemMakeAcquireInfo>().Open(book->iItem_Index, tr("SYSTEM.SKILL_BOOK_DROPTABLE"));
}
