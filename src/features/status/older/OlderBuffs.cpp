#include "features/status/older/OlderBuffs.h"

#include "data/books/TextData_BuJeogInfo.h"
#include "engine/base/Clock.h"
#include "ui/Helpers.h"
#include "ui/services/FadeInOutManager.h"
#include "ui/widgets/Cooldowns.h"
#include "world/sound/Interlude.h"

static const _TextData_BuJeogInfo* talismanRow(int index) {
  return TextDataHolder::GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo.find(index);
}

void BuJeogUIContainer::onBuilt() {
  ListByGrade.fill([this](ListItem_BuJeog& row, int i) { row.SetListItem(*talismanRow(listed_[size_t(i)])); });
  ClickBack();
}
void BuJeogUIContainer::SelectGrade(int iGrade) {
  SelectedGrade = iGrade;
  usable(Button_Back, true);
  SelectGradeList.hide();
  ListByGrade->object().show();
  listed_.clear();
  for (const auto& [index, talisman] : TextDataHolder::GetTextData_BuJeogInfo().m_dicTextData_BuJeogInfo)
    if (talisman.iBuJeog_Grade == iGrade) listed_.push_back(index);
  ListByGrade.count(listed_.size());
}
void BuJeogUIContainer::ClickBack() {
  SelectedGrade = -1;
  usable(Button_Back, false);
  SelectGradeList.show();
  ListByGrade->object().hide();
}

void ListItem_BuJeog::SetListItem(const _TextData_BuJeogInfo& talisman) {
  Image_BuJeog.sprite(talisman.strBuJeog_Icon);
  Text_Name = talisman.strBuJeog_Name;
}
void ListItem_BuJeog::WholeCoolTime(float fRemain, float fCool) {
  Image_WholeCool.object().need<CoolTimeImage>().SetCoolTime(Clock::realTime() + fRemain, fCool);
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
