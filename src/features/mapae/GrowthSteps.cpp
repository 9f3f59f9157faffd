// How a tablet is raised, set back and evolved: what is asked before, the hammer, and what comes of it.
#include "core/Wallet.h"
#include "data/guild/TextData_StationInfo.h"
#include "features/mapae/UICon_Mapae.h"
#include "ui/Helpers.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/framework/InnerWindows.h"
#include "ui/services/Attempts.h"
#include "world/effects/Effects.h"
#include "world/sound/SoundService.h"

namespace {
constexpr int percent = 10'000'000, raises = 0, setsBack = 2;
}

bool MapaeGrowUpCon::isUpgrade() const { return work_.running() || result_.running() || tries_->running(); }

bool MapaeGrowUpCon::CheckCanUpgrade() {
  if (tablet_ == 0 || station_ == 0) return toast(tr("UI.MAPAE.UPGRADE.ERROR.NEED_ALL_SELECT")), false;
  if (!price().affordable()) return toast(tr("UI.MAPAE.UPGRADE.ERROR.LACK_OF_GOODS")), false;
  if (!tablets::row(tablet_)) return Log::warning("마패 정보 없음"), false;
  if (station()) return true;
  Log::warning("역참 정보 없음");
  return false;
}

void MapaeGrowUpCon::ClickUpgrade() {
  if (isUpgrade() || !CheckCanUpgrade()) return;
  constexpr int heroes = 5;
  const _TextData_StationInfo& at = *station();
  const int grade = tablets::grade(tablet_);
  if (resets()) {
    if (grade < heroes) return toast(tr("UI.MAPAE.RESET.ERROR.NOT_HERO_GRADE"));
    return askReset(tablets::name(tablet_, 1) + " 초기화", station_);
  }
  if (!evolves_) {
    if (grown(tablet_)) return toast("더 이상 강화시킬 수 없는 마패입니다.");
    if (confirm_MapaeEvolution->bSkip) return ClickConfirmUpgrade();
    confirm_MapaeGrowUp->Open();
    return confirm_MapaeGrowUp->SetInfo(price(), tablet_, at.iGrowthRate / percent);
  }
  if (at.iEvolution == 0) return toast(tr("UI.MAPAE.EVOLUTION.ERROR.NOT_EVOLUTION_STATION"));
  if (materials_.size() < materials) return toast(tr("UI.MAPAE.EVOLUTION.ERROR.NEED_ALL_SELECT"));
  const double rate = double(at.iEvolutionRate[size_t(std::clamp(grade, 1, 6) - 1)]) / percent;
  confirm_MapaeEvolution->Open();
  if (!confirm_MapaeEvolution->SetInfo(price(), rate, tablet_, materials_)) confirm_MapaeEvolution->Close();
}

void MapaeGrowUpCon::ClickResetMapae() {
  constexpr int heroes = 4;
  if (isUpgrade()) return;
  if (!tablets::row(tablet_)) return toast("마패 정보를 찾을 수 없습니다.");
  if (tablets::grade(tablet_) < heroes) return toast("영웅 등급 마패부터 강화 초기화가 가능합니다.");
  askReset(tablets::name(tablet_, 1) + "초기화", station_);
}
void MapaeGrowUpCon::askReset(const std::string& title, int station) {
  constexpr int cost = 1000;
  UIManager::ConfirmWin_Cost("초기화 비용", cost, "보유 다이아", GameMain::rubies,
                             Asker(*this).hears([tablet = tablet_, station](bool yes, auto...) {
                               if (yes) NetworkMain::MapaeGrowUp(setsBack, tablet, station);
                             }),
                             title, enum_CostType::Gold, enum_CostType::Coin);
}

// --- the hammer

void MapaeGrowUpCon::ClickConfirmUpgrade() {
  if (!isUpgrade()) work_ = start(work(false));
}
void MapaeGrowUpCon::ClickConfirmEvolution() {
  if (!isUpgrade()) work_ = start(work(true));
}
void MapaeGrowUpCon::StopUpgrade() { work_.stop(); }
// He sees that his tap was taken, until he is told what comes of it.
void MapaeGrowUpCon::onFrame() {
  const bool equips = above<UICon_Mapae>(*this).InfoCon->isAutoEquipActivating();  // he doesn't wait for that
  const bool busy = isUpgrade() || (!equips && PlayerControl::UILockSet.contains(UILock::Mapae));
  for (Widget* one : {&Obj_BtnGrowUp, &confirm_MapaeGrowUp->Button_Upgrade, &confirm_MapaeEvolution->Button_Evolution})
    one->dimmed(busy);
}

SceneObject& MapaeGrowUpCon::workedOn() {
  return confirm_MapaeEvolutionResult->activeSelf() ? confirm_MapaeEvolutionResult->ResultMapae->Image_Icon.object()
         : confirm_MapaeAutoGrowUp->activeSelf()    ? confirm_MapaeAutoGrowUp->ItemIcon->object()
         : confirm_MapaeGrowUp->activeSelf()        ? confirm_MapaeGrowUp->itemIcon_AfterMapae->object()
         : confirm_MapaeEvolution->activeSelf()     ? confirm_MapaeEvolution->TargetMapae->object()
                                                    : UpgradeMapae->Image_Icon.object();
}
Routine MapaeGrowUpCon::work(bool evolves) {
  constexpr int blows = 5, heats = 3;  // from the fourth on
  constexpr double pause = 0.6;
  GameMain::SoundEffect("Sound_UI_Repair", false, true);
  for (int blow = 0; blow < blows; ++blow) {
    GameMain::OutPoolEffect_UI_ItemIcon_Set(3, workedOn());
    if (blow == heats) GameMain::OutPoolEffect_UI("UI_EFF_Mapae_Energy", workedOn());
    co_await seconds(pause);
  }
  work_.reset();
  if (evolves)
    NetworkMain::MapaeEvolution(tablet_, materials_, station_);
  else
    NetworkMain::MapaeGrowUp(raises, tablet_, station_);
}

void MapaeGrowUpCon::flash(bool good, bool evolves) {
  const char* const success = evolves ? "Sound_UI_Success" : "Sound_UI_MapaeSuccess";
  const char* const failure = evolves ? "Sound_UI_Fail" : "Sound_UI_MapaeFail";
  GameMain::SoundEffect(good ? success : failure, false, true);
  GameMain::OutPoolEffect_UI(good ? "UI_EFF_Mapae_Gold" : "UI_EFF_Mapae_Fail", workedOn());
}

// --- what comes of it

void MapaeGrowUpCon::SetUpgradeResult(int result) {
  if (tries_->running()) {
    tries_->answer(result);
    return confirm_MapaeAutoGrowUp->SetMapaeInfo(tablet_);
  }
  if (activeSelf()) result_ = start(showResult(result));
}
Routine MapaeGrowUpCon::showResult(int result) {
  constexpr int missed = 1;
  constexpr double seen = 0.9;
  if (result > missed || result < 0)
    failed(result);
  else
    flash(result == 0);
  co_await seconds(seen);
  closeOpen(confirm_MapaeGrowUp);
  if (grown(tablet_) && !onlyResets(tablet_)) toast("더 이상 강화시킬 수 없는 마패입니다.");
  select(grown(tablet_) ? 0 : tablet_);
}

void MapaeGrowUpCon::SetEvolutionResult(bool evolved, int made) {
  if (activeSelf()) result_ = start(showEvolution(evolved, made));
}
Routine MapaeGrowUpCon::showEvolution(bool evolved, int made) {
  constexpr double seen = 0.9;
  if (evolved) {
    confirm_MapaeEvolutionResult->Open();
    confirm_MapaeEvolutionResult->SetEvolutionResult(made);
  }
  flash(evolved, true);
  co_await seconds(seen);
  closeOpen(confirm_MapaeEvolution);
  select(0);
}

// --- again and again

void MapaeGrowUpCon::ClickAutoUpgrade() {
  if (isUpgrade() || !CheckCanUpgrade()) return;
  if (grown(tablet_)) return toast("더 이상 강화시킬 수 없는 마패입니다.");
  confirm_MapaeAutoGrowUp->Open();
  confirm_MapaeAutoGrowUp->SetMapaeInfo(tablet_);
}
void MapaeGrowUpCon::beginAutoUpgrade() {
  tries_->begin(true);
  confirm_MapaeAutoGrowUp->SetMapaeInfo(tablet_);
}
void MapaeGrowUpCon::stopAutoUpgrade() { tries_->stop(); }
