#include "features/status/older/OlderBuffs.h"

#include "core/PlayData.h"
#include "core/PlayerState.h"
#include "data/books/TextData_BuJeogInfo.h"
#include "ui/Helpers.h"
#include "ui/services/FadeInOutManager.h"
#include "ui/widgets/Cooldowns.h"
#include "world/characters/Condition.h"
#include "world/map/MyPlace.h"
#include "world/objects/FieldObjectManage.h"
#include "world/sound/Interlude.h"
#include "world/sound/SoundService.h"

static const _TextData_BuJeogInfo* talismanRow(int index) {
  return TextDataHolder::GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo.find(index);
}

namespace {
// What others make of his name.
class TendencyRow : public IBuff_Base {
 public:
  Sprite GetSprite() const override { return {.name = "glyph.person"}; }
  std::string GetName() const override { return "성향"; }
  std::string GetExplain() const override { return grouped(PlayData::Tendency); }
  enum_SmallBuffType BuffType() const override { return enum_SmallBuffType::PK_Grade; }
  int i32Index() const override { return 0; }
  bool bHasBuff() const override { return true; }
  bool bPassive() const override { return true; }
};
}  // namespace

std::vector<SharedBuff> BuffListUIContainer::ofTab(int tab) const {
  std::vector<SharedBuff> buffs = UICon_Buff::ofTab(tab);
  const auto* me = FieldObjectManage::me<Condition>();
  if (tab == 1) buffs.push_back(std::make_shared<TendencyRow>());
  if (tab != 0 || !me) return buffs;
  for (const auto& [index, applied] : me->dicApplyBuJeog) {
    const auto* row = talismanRow(index);
    auto buff =
        std::make_shared<csSmallBuff>(enum_SmallBuffType::BuJeog, index, Sprite{.name = row ? row->strBuJeog_Icon : ""},
                                      row ? row->strBuJeog_Name : "", 0.0f, 0.0f);
    buff->_fEndTime = applied.fEndTime;
    buff->_fStartTime = applied.fEndTime - float(applied.uRemainTime);
    buffs.push_back(buff);
  }
  return buffs;
}

void BuJeogUIContainer::SelectGrade(int iGrade) {
  SelectedGrade = iGrade;
  usable(Button_Back, true);
  SelectGradeList.hide();
  ListByGrade.show();
  readFromTop(*this);
}

void ListItem_BuJeog::WholeCoolTime(float fRemain, float fCool) {
  auto& cover = Image_WholeCool.object().need<SimpleSlider_Cool>();
  cover._bObjOff_When_CoolOff = true;
  Image_WholeCool.show();
  cover.ActiveSet(fRemain, fCool);
}

void BuJeogCombineResult::ResultStart(const std::vector<int>& talismans) {
  show();
  GameMain::interruptMusic("Vovadu_M_Enchant");
  resultCnt = 0;
  for (size_t i = 0; i < ListItem_BuJeogCombineResult.size(); ++i) {
    const int talisman = i < talismans.size() ? talismans[i] : 0;
    ListItem_BuJeogCombineResult[i].hide();
    if (talisman == 0) continue;
    ListItem_BuJeogCombineResult[i].turned = [this] { EachCardEnd(); };
    ListItem_BuJeogCombineResult[i].SetCard(talisman);
    ++resultCnt;
  }
  Text_ConfirmOrNext = tr(remainMaterialCnt > 3 ? "UI.Confirm.Security.Next" : "UI.ConFirm.Check");
  usable(Text_ConfirmOrNext, resultCnt == 0);
  usable(Button_AllOpen, false);
  FadeInOutManager* fade = FadeInOutManager::get();
  const auto clear = [self = Ref(this)] {
    if (self) usable(self->Button_AllOpen, self->resultCnt > 0);
  };
  fade ? fade->StartFadeIn(0.75f, colors::white, {}, clear) : clear();
}
void BuJeogCombineResult::AllOpen() {
  for (const auto& card : ListItem_BuJeogCombineResult)
    if (card->activeSelf()) card->CardChangeEffEnd();
}
void BuJeogCombineResult::EachCardEnd() {
  if (--resultCnt > 0) return;
  usable(Text_ConfirmOrNext, true);
  usable(Button_AllOpen, false);
}
void BuJeogCombineResult::Close() {
  if (!activeSelf()) return;
  hide();
  GameMain::resumeMusic();
}
