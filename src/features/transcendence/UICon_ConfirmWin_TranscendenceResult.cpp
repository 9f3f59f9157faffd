#include "core/Names.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/items/TextData_TranscendenceItemInfo.h"
#include "features/transcendence/UICon_TranscendenceItem.h"
#include "ui/dialogs/FeatureWindows.h"
#include "ui/framework/PopUp.h"
#include "ui/items/ItemTexts.h"
#include "world/sound/SoundService.h"

// What has become of the three pieces.
class UICon_ConfirmWin_TranscendenceResult : public PopUp {
 public:
  Widgets _List_LineImage{this, "_List_LineImage", 2};
  Child<ItemIcon_New> _ItemIcon{this, "_ItemIcon"};
  WIDGETS(_BgImage, _Text_Title, _Text_ItemName, _Text_OldStep, _Text_NewStep, _UpgradeStepCon, _DistroyTextCon,
          _Text_Distroy)
  Widgets _SuccessEffs{this, "_SuccessEffs", 1}, _FailEffs{this, "_FailEffs", 1};
  CLICKS(ClickConfirm)

  void ClickConfirm() { Close(); }

  void SetTranscendenceResult(const std::optional<ItemLiveData_New>& item, const transcendence::Recipe* recipe,
                              int result) {
    Open();
    const bool made = result == 0;
    _ItemIcon->setActive(item.has_value());
    _ItemIcon->SetItemIcon(item ? &*item : nullptr);
    _Text_ItemName = "";
    if (_ItemIcon->itemInfo) ui::nameItem(*_ItemIcon, _Text_ItemName);

    _Text_Title = tr(made ? "UI.TRANSCENDENCE.SUCCESS" : "UI.TRANSCENDENCE.FAIL");
    _Text_Distroy = tr("UI.TRANSCENDENCE.MATERIAL_DOWNGRADE");
    const auto& items = TextDataHolder::GetTextData_ItemInfo();
    if (const auto* before = items.find(recipe->iMainItemIndex)) {
      _Text_OldStep =
          items.GetItemName(recipe->iMainItemIndex, item && item->boundType, item ? item->reinforcement : 0, false);
      _Text_OldStep.textColor(items.GetItemColor(before->iItem_ItemRank, false));
    }
    _Text_NewStep = _Text_ItemName;
    _Text_NewStep.textColor(_Text_ItemName.textColor());
    _UpgradeStepCon.shown(made);
    _DistroyTextCon.shown(!made);
    for (Widget& line : _List_LineImage) line.color(made ? Color{0.5058824f, 0.9647059f, 1, 1} : Color{1, 0, 0, 1});
    _BgImage.color(made ? Color{0.23529412f, 0, 0.6431373f, 1} : Color{1, 0, 0, 1});
    for (Widget& effect : _SuccessEffs) effect.shown(made);
    for (Widget& effect : _FailEffs) effect.shown(!made);
    GameMain::SoundEffect(made ? "Sound_Rein_Success" : "Sound_Rein_Fail", 0.2f, true);
  }
};
WINDOW(UICon_ConfirmWin_TranscendenceResult, UICon_ConfirmWin_TranscendenceResult, Small, UIHigh, 0)
OPENS(ConfirmWin_TranscendenceResult, UICon_ConfirmWin_TranscendenceResult, SetTranscendenceResult)
