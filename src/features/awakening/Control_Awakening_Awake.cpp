#include "features/awakening/Control_Awakening_Awake.h"

#include "core/Settings.h"
#include "data/ENUM_ALL_ERROR.h"
#include "login/account/SaveSetting.h"
#include "world/sound/SoundService.h"

namespace {
void sound(const char* clip) { GameMain::SoundEffect(clip, false, false); }
}  // namespace

void Control_Awakening_Awake::OpenTab(int page) {
  page_ = page;
  _obj_Setting_Check.shown(Setting::AwakeningCheck != 0);
  ButtonNextProgress.hide();
  readFromTop(*this);
  draw();
}

void Control_Awakening_Awake::draw() {
  _control_Awakening_Awake_IconCtrl->SetNode_For_Page(page_);
  _Control_Awakening_StatList_Of_Page->Set_PageData(page_);
  const bool locked = awakening::table().GetNeedOpen_AwakenIndex_OnPage(page_) == TextData_Awakening::EarlierPageClosed;
  _GObj_Block.shown(locked);
  if (locked) _Text_Block = tr(fmt::format("UI.Awake.NeedAwakeCondition_{}", page_));
}
void Control_Awakening_Awake::OnItemsChanged() {
  if (page_ != 0 && !bCheckIsAnim()) _Control_Awakening_StatList_Of_Page->Set_PageData(page_);
}

void Control_Awakening_Awake::Click_TryAwake() {
  using enum e_Check_CanAwake_Page_Result;
  using enum ENUM_ALL_ERROR;
  if (bCheckIsAnim()) return toast("잠시 기다려 주세요");
  if (!_control_Awakening_Awake_IconCtrl->Ready()) return;  // what lies over the page says why
  const auto check = awakening::table().Check_CanAwake_Page(page_, {});
  if (check != Can_Awake) {
    failed(int(check == e_Check_All_NodeOpend   ? ENUM_ALL_ERROR_AWAKE_OVER_BEGYEONG
               : check == e_CheckCost           ? ENUM_ALL_ERROR_AWAKE_MATERIAL_COUNT
               : check == e_CurruntAwakening    ? ENUM_ALL_ERROR_AWAKE_SAME_AWAKEING
               : check == e_BeforePage_AllClear ? ENUM_ALL_ERROR_AWAKE_BEGYEONG_INDEX
                                                : ENUM_ALL_ERROR_AWAKE_RATE_FAIL));
    return;
  }
  UIManager::closeAsides();
  sound("Awake_BeeGyeong_Touch");
  NetworkMain::TryAwake(page_);
}

// --- what came of it
void Control_Awakening_Awake::OnAwakeResult_New2(int result, int node) {
  if (!awakening::node(node)) return;
  held_ = {result, node};
  _control_Awakening_Awake_IconCtrl->await(node);
  ButtonNextProgress.show();
}
void Control_Awakening_Awake::Click_ButtonNextProgress() {
  ButtonNextProgress.hide();
  if (held_) start(Result_Process(*held_));
}

Routine Control_Awakening_Awake::Result_Process(Outcome outcome) {
  constexpr double nodeSeen = 0.5, weaponSeen = 0.5, flowerSeen = 0.5, rest = 0.3;
  constexpr float fading = 0.5f;
  Control_Awakening_Awake_IconCtrl& icons = *_control_Awakening_Awake_IconCtrl;
  const bool opened = outcome.result == 0;
  const int nodeGroup = awakening::node(outcome.node)->_i32StapGroup;
  const bool whole = opened && awakening::isWhole(page_, nodeGroup);
  sound(opened ? "Awake_Success_1" : "_fail15");
  icons.flash(outcome.node, opened);
  if (opened) co_await seconds(nodeSeen);
  if (whole) {
    sound("Awake_Success_2");
    icons.shine();
    co_await seconds(weaponSeen);
    sound("Awake_Flower_Open");
    icons.open(page_, nodeGroup);
    co_await seconds(flowerSeen);
  }
  draw();
  if (whole) {
    icons.fade(fading);
    co_await seconds(fading);
  }
  co_await seconds(rest);
  if (whole) draw();  // the weapon as its next nodes have it
  held_.reset();
}

// --- the awakened looks
void Control_Awakening_Awake::ClickAwakeSettingCheck() {
  const bool hides = Setting::AwakeningCheck == 0;
  Setting::AwakeningCheck.set(hides);
  _obj_Setting_Check.shown(hides);
  sound("Equip_04");
}
void Control_Awakening_Awake::onDisabled() {
  held_.reset();
  if (GameMain::settingsUnsent) NetworkMain::SaveSetting();
}
