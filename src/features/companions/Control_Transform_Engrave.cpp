#include "features/companions/Control_Transform_Engrave.h"

#include "core/Items.h"
#include "core/ScreenFit.h"
#include "data/StatFuntion.h"
#include "data/growth/TextData_EngraveTransform.h"
#include "data/items/TextData_ItemInfo.h"
#include "data/settings/TextData_Define.h"
#include "features/companions/Companions.h"
#include "features/companions/UICon_Companions.h"
#include "net/Handler.h"
#include "net/packets/Transforms.h"
#include "ui/dialogs/Openers.h"
#include "ui/dialogs/Questions.h"
#include "ui/items/UICon_MiniInven.h"
#include "world/effects/Effects.h"
#include "world/sound/UISoundManager.h"

namespace {
const TextData_EngraveTransform& table() { return TextDataHolder::GetTextData_EngraveTransform(); }
int owned(int item) { return GameMain::GetItemInvenCnt(item, false); }

std::vector<int> stonesOf(int group) {
  const auto* all = table().m_dicTextData_EachGroup_List_Material.find(group);
  return all ? *all : std::vector<int>{};
}
bool isPercentage(int stat) { return StatFuntion::Item_GetStr_Diff(stat, 0).IsNeedPerkey(); }
std::string rangeText(const Data_EngraveTransform& range) {
  const int stat = range._i32ItemDetailOption;
  const char* const percent = isPercentage(stat) ? "%" : "";
  return fmt::format("{} + {}{} ~ {}{}", items().statAndValue(stat, 0).first, range._i32Min, percent, range._i32Max,
                     percent);
}
}  // namespace

const _TextData_EngraveTransform* engravingOf(int form) {
  const TransformData* its = GameMain::dicTransform_HoldData.find(form);
  return its ? table().m_dicTextData_EngraveTransformInfo.find(its->_i32EngraveIndex) : nullptr;
}
std::string engravingText(int form) {
  const auto* its = engravingOf(form);
  return its ? items().GetStatData(its->_i32ItemDetailOption, its->_i32Value_ItemOption) : "";
}

// --- the stones

void TransformEngrave_Material::SetToEngraveGroup(int itsGroup) {
  const std::vector<int> all = stonesOf(itsGroup);
  const bool stays = itsGroup == group && owned(item) > 0;
  group = itsGroup;
  object().setActive(!all.empty());
  if (all.empty()) return void(item = 0);
  const auto first = std::find_if(all.begin(), all.end(), [](int one) { return owned(one) > 0; });
  _obj_SwitchItem.shown(all.size() > 1);
  SetItemIcon_Index(stays ? item : first != all.end() ? *first : all[0]);
}
void TransformEngrave_Material::SetItemIcon_Index(int itsItem) {
  item = itsItem;
  _ItemIcon->SetItemIcon(item, false, owned(item));
  _Image_Blur.shown(owned(item) < 1);
  _Text_MaterialName = items().GetItemName(item, false, 0, true);
}
void TransformEngrave_Material::OnClickItemIcon() { above<Control_Transform_Engrave>(*this).ClickMaterial(item); }
void TransformEngrave_Material::OnClick_Explain() {
  const auto* ranges = table().m_dicTextData_EachGroup_EngraveTransform_MinMaxValue.find(group);
  if (!ranges) return;
  std::string text;
  for (const auto& [stat, range] : *ranges) text += (text.empty() ? "" : "\n") + rangeText(range);
  const std::string name = items().GetItemName(item, false, 0, false);
  UIManager::ConfirmWin_Explain(text, tr("UI.Transform.EngraveExpect.Window.Title", {{"<ITEMNAME>", name}}));
}
void TransformEngrave_Material::OnClick_Switch() {
  withScreen<UICon_MiniInven>([this, all = stonesOf(group)](UICon_MiniInven& picker) {
    picker.Open_For_Index(all, true, Asker(*this).hears([this](const ItemLiveData_New& chosen) {
      SetItemIcon_Index(chosen.index);
      OnClickItemIcon();
    }));
  });
}

// --- the panel

bool Control_Transform_Engrave::isOn() {
  const std::string value = TextDataHolder::GetTextData_Define().text("TransformEngrave");
  return !value.empty() && value != "0";
}
void Control_Transform_Engrave::Open_TransformIndex(int form) {
  form_ = form;
  if (!isOn() || !pieces().card(form)) return Close();
  waits_ = false;
  material_ = 0;
  for (const auto& slot : _Materials) {
    slot->item = 0;
    slot->_obj_Material.hide();
  }
  Open();
  draw();
  ClickMaterial(_Materials[0].item);
}

void Control_Transform_Engrave::Close() {
  if (activeSelf()) UIManager::UIClose(enum_UICon::UICon_MiniInven);  // where he was choosing another stone
  TabPanel::Close();
}

void Control_Transform_Engrave::draw() {
  const std::vector<int> groups = table().m_dicTextData_EachGroup_List_Material.keys();
  for (size_t i = 0; i < _Materials.size(); ++i) _Materials[i].SetToEngraveGroup(i < groups.size() ? groups[i] : 0);
  ClickMaterial(material_);
  const auto card = pieces().card(form_);
  if (!card) return;
  UIManager::GradeEffectOn(card->grade, Effect_GradeBg);
  Image_TransformBig.sprite(card->picture);
  Image_TransformNameBG.sprite(items().GetTextBackGround_SpriteString_Rank(card->grade));
  Text_TransformName = colored(*card);
  const auto* its = engraving();
  _TextArr_CurStat.shown(its);
  _TR_BaseRect_CurStat.shown(!its);
  if (its) {
    const int stat = its->_i32ItemDetailOption;
    _TextArr[0] = fmt::format("+{}{}", its->_i32Value_ItemOption, isPercentage(stat) ? " %" : "");
    _TextArr[1] = items().statAndValue(stat, 0).first;
  }
}
void Control_Transform_Engrave::OnItemsChanged() {
  if (!waits_ && !engraving_.running()) draw();  // it shows what came of it at its end
}
static bool givesStats(int stone) {
  const auto* row = items().find(stone);
  const auto& groups = table().m_dicTextData_EachGroup_EngraveTransform_MinMaxValue;
  if (row && groups.contains(row->iSpecialIndex)) return true;
  Log::log("Control_Transform_Engrave - SelectMaterial_ItemIndex Error : {} Not Has Data - {}",
           row ? "m_dicTextData_Each_EngraveTransform_MinMaxValue" : "m_dicTextData_ItemInfo_New", stone);
  return false;
}
void Control_Transform_Engrave::ClickMaterial(int item) {
  material_ = owned(item) > 0 && givesStats(item) ? item : 0;
  for (const auto& slot : _Materials) slot->Highlight.shown(material_ != 0 && slot->item == material_);
  usable(_Button_Engrave, material_ != 0 && holds());
}
const CardKind& Control_Transform_Engrave::pieces() const { return cardKind(GachaType::TRANSFORM); }
bool Control_Transform_Engrave::holds() const { return GameMain::dicTransform_HoldData.contains(form_); }

void Control_Transform_Engrave::ClickEngrave() {
  if (!holds()) return toast(tr("UI.Transform.EngraveError.NotHasTransform"));
  if (waits_ || engraving_.running()) return;
  const uint64_t stone = GameMain::GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(material_);
  if (stone == 0) return toast(tr("UI.Transform.EngraveError.Explain_NoHasItem"));
  waits_ = true;
  UIManager::closeAsides();
  NetworkMain::Transform_Engrave(number(), stone);
}
void Control_Transform_Engrave::ClickEngrave_ServerRespone(int result, int form) {
  waits_ = false;
  if (result != 0) return draw();
  if (std::exchange(form_, form) != form) draw();
  engraving_.stop();
  engraving_ = start(IE_EngraveAnimation());
}
Routine Control_Transform_Engrave::IE_EngraveAnimation() {
  for (const auto& slot : _Materials) {
    slot->_obj_Material.shown(slot->item == material_);
    if (slot->item == material_) GameMain::OutPoolEffect_UI("UI_EFF_ItemFlash", slot->_ItemIcon->object());
  }
  UISoundManager::StartSound(SoundType::강화_성공);
  co_await seconds(0.2);
  GameMain::OutPoolEffect_UI("UI_EFF_Engrave", Image_TransformBig.object());
  co_await seconds(0.6);
  for (const auto& slot : _Materials) slot->_obj_Material.hide();
  draw();
}

// --- the server

void NetworkMain::Transform_Engrave(int i32TransformIndex, uint64_t i32MaterialUnique) {
  Log::log("CP_AVATAR_ENGRAVE : ");
  request(UILock::Aatar_Engrave,
          CP_AVATAR_ENGRAVE{._i32AvatarIndex = i32TransformIndex, ._i32MaterialUnique = i32MaterialUnique});
}
namespace {
void ReceiveAvatarEngrave(const SP_AVATAR_ENGRAVE& answer) {
  TransformData* form = GameMain::dicTransform_HoldData.find(answer._i32AvatarIndex);
  if (!failed(answer._i32Result) && form) form->_i32EngraveIndex = answer._i32EngraveOption;
  if (auto* screen = shown<UICon_Transform>(); screen && screen->Engrave->activeInScene())
    screen->Engrave->ClickEngrave_ServerRespone(answer._i32Result, answer._i32AvatarIndex);
  companions::tellChange();
}
const net::Reply onEngraved(ReceiveAvatarEngrave);
}  // namespace
