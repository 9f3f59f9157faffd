#include "features/guild/marks/Control_MunpaMarkChange.h"

#include "core/Switches.h"
#include "data/guild/TextData_MunpaMarkColorInfo.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Scenes.h"
#include "engine/services/Files.h"
#include "engine/ui/Taps.h"
#include "features/guild/UICon_Munpa.h"
#include "login/bridges/ImageUploader.h"
#include "net/Handler.h"
#include "ui/hud/CharacterPanel.h"
#include "world/characters/PC.h"
#include "world/objects/FieldObjectManage.h"

namespace {
constexpr int ownMarks = 512;  // among a level's functions
const auto& palette() { return TextDataHolder::GetTextData_MunpaMarkColorInfo().m_dicTextData_MunpaMarkColorInfo; }
Color colorOf(int row) {
  const auto* color = palette().find(row);
  return color ? UIManager::GetColorByHexadecimal(color->strHexaColorcode) : colors::white;
}
Control_MunpaMarkChange* showing() {
  const auto open = Scenes::all<Control_MunpaMarkChange>(false);
  return open.empty() ? nullptr : open.front();
}
const net::Reply onChange(+[](const SP_MUNPA_SYMBOL_CHANGE& reply) {
  if (failed(reply._i32Result)) return;
  toastGood("문파 문장이 변경되었습니다.");
  const stMunpaSymbolInfo mark{._i32SymbolIndex = reply._i32SymbolIndex,
                               ._i32borderIndex = reply._i32borderIndex,
                               ._i32Color = reply._i32Color,
                               ._i32borderColor = reply._i32borderColor};
  GameMain::MyMunpa.markIDX = mark;
  if (PC* me = FieldObjectManage::GetMyPC()) {
    me->munpaInfo.MunpaSymbolInfo = mark;
    me->SetMunpaMark();
  }
  if (auto* panel = showing()) panel->Close();
  redrawGuild();
});
const net::Reply onCheck(+[](const SP_MUNPA_CUSTUM_SYMBOL_CHECK& reply) {
  if (failed(reply._i32Result)) return;
  if (auto* panel = showing()) panel->CustomAvailableResult();  // the address is the operator's own
});
}  // namespace

void guild::closeMarkPanel(bool isNew) {
  if (auto* panel = showing()) panel->Close();
  if (isNew && shown<UICon_Munpa>()) NetworkMain::GetMunpaInfo(0);
}

void NetworkMain::ChangeMunpaSymbol(int symbolIdx, int symbolBgIdx, int symbolColor, int symbolBgColor) {
  Log::log("CP_MUNPA_SYMBOL_CHANGE : {} / {} / {} / {}", symbolIdx, symbolBgIdx, symbolColor, symbolBgColor);
  request(UILock::MunpaSymbolChange, CP_MUNPA_SYMBOL_CHANGE{._i32SymbolIndex = symbolIdx,
                                                            ._i32borderIndex = symbolBgIdx,
                                                            ._i32Color = symbolColor,
                                                            ._i32borderColor = symbolBgColor});
}
void NetworkMain::CustomMunpaSymbolCheck() {
  Log::log("CP_MUNPA_CUSTUM_SYMBOL_CHECK : ");
  request(UILock::MunpaSymbolChange, CP_MUNPA_CUSTUM_SYMBOL_CHECK{});
}

void ListItem_MunpaMarkColor::ClickColor() { above<Control_MunpaMarkChange>(*this).SelectColor(int(DataKey)); }

void Control_MunpaMarkChange::onBuilt() {
  for (size_t i = 1; i < List_MarkInner.size(); ++i) List_MarkInner[i].sprite(fmt::format("MunpaMark_In_{:03}", i));
  for (size_t i = 1; i < List_MarkOutline.size(); ++i)
    List_MarkOutline[i].sprite(fmt::format("MunpaMark_Out_{:03}", i));
  List_Colors.fill([](ListItem_MunpaMarkColor& row, int i) {
    row.DataKey = std::next(palette().begin(), i)->first;
    row.Img_ColorImage.color(colorOf(int(row.DataKey)));
  });
}
void Control_MunpaMarkChange::fill() {
  iCurrentMarkIdx = iCurrentMarkBgIdx = iCurrentMarkColorIdx = iCurrentMarkBgColorIdx = 1;
  imagePath.clear();
  CustomConBtn.shown(guild::levelRow(GameMain::munpa_Level).iMunpaLv_Function & ownMarks);
  List_Colors.count(palette().size());
  Img_Me.sprite(CharacterPanel::myFace());
  go(Step::Figure);
}
void Control_MunpaMarkChange::go(Step step) {
  step_ = step;
  SelectCon.shown(step == Step::Figure || step == Step::Border);
  SelectMarkCon.shown(step == Step::Figure);
  SelectMarkBgCon.shown(step == Step::Border);
  CustomCon.shown(step == Step::Custom);
  MarkConfirmCon.shown(step == Step::Confirm);
  Taps::relabel(Text_Confirm, step == Step::Confirm ? "바꾸기" : "다음");
  showMark();
}
void Control_MunpaMarkChange::showMark() {
  const auto tint = [](Widgets& all, int color) {
    for (size_t i = 1; i < all.size(); ++i) all[i].color(colorOf(color));
  };
  tint(List_MarkInner, iCurrentMarkColorIdx);
  tint(List_MarkOutline, iCurrentMarkBgColorIdx);
  const Widget& chosen =
      step_ == Step::Border ? List_MarkOutline[size_t(iCurrentMarkBgIdx)] : List_MarkInner[size_t(iCurrentMarkIdx)];
  Obj_SelectMark.object().setParent(&chosen.object(), false);
  List_Colors.choose(step_ == Step::Border ? iCurrentMarkBgColorIdx : iCurrentMarkColorIdx);

  displayImage.shown(!imagePath.empty());
  Obj_InfoText.shown(imagePath.empty());
  if (!imagePath.empty()) {
    displayImage.sprite(own_.name);
    Img_ConfirmInner.sprite(own_.name);
    Img_ConfirmInner.color(colors::white);
  } else {
    Img_ConfirmInner.sprite(fmt::format("MunpaMark_In_{:03}", iCurrentMarkIdx));
    Img_ConfirmInner.color(colorOf(iCurrentMarkColorIdx));
    Img_ConfirmOutline.sprite(fmt::format("MunpaMark_Out_{:03}", iCurrentMarkBgIdx));
    Img_ConfirmOutline.color(colorOf(iCurrentMarkBgColorIdx));
  }
  Img_ConfirmOutline.shown(imagePath.empty());
  ClickShowFlagSample(false);
}
void Control_MunpaMarkChange::ClickInnerMark(int index) {
  if (index > 0) iCurrentMarkIdx = index;
  showMark();
}
void Control_MunpaMarkChange::ClickOutlineMark(int index) {
  if (index > 0) iCurrentMarkBgIdx = index;
  showMark();
}
void Control_MunpaMarkChange::SelectColor(int color) {
  (step_ == Step::Border ? iCurrentMarkBgColorIdx : iCurrentMarkColorIdx) = color;
  showMark();
}
void Control_MunpaMarkChange::ClickShowFlagSample(bool isFlag) {
  Obj_ResultMark.shown(!isFlag);
  Obj_ResultFlag.shown(isFlag);
  for (const auto& [from, to] : {std::pair(&Img_ConfirmInner, isFlag ? &Img_ResultFlagInner : &Img_ResultMarkInner),
                                 {&Img_ConfirmOutline, isFlag ? &Img_ResultFlagOutline : &Img_ResultMarkOutline}}) {
    to->sprite(from->spriteName());
    to->color(from->color());
    to->shown(from->shown());
  }
}

void Control_MunpaMarkChange::ClickConfirm() {
  switch (step_) {
    case Step::Figure: return go(Step::Border);
    case Step::Border: return go(Step::Confirm);
    case Step::Custom: return imagePath.empty() ? toast("사진을 선택해주세요.") : go(Step::Confirm);
    case Step::Confirm:
      if (!imagePath.empty()) return upload();
      NetworkMain::ChangeMunpaSymbol(iCurrentMarkIdx, iCurrentMarkBgIdx, iCurrentMarkColorIdx, iCurrentMarkBgColorIdx);
  }
}

// --- a picture of the player's own

void Control_MunpaMarkChange::upload() {
  if (!uploader_) uploader_ = ImageUploader::Initialize();  // kept, so that another tap begins anew
  uploader_->ClickUploadBtn(imagePath, "", own_);
}
void Control_MunpaMarkChange::ClickCustomImage() { NetworkMain::CustomMunpaSymbolCheck(); }
void Control_MunpaMarkChange::CustomAvailableResult() {
  imagePath.clear();
  go(Step::Custom);
}
void Control_MunpaMarkChange::ClickSelectGalleryImage() {
  Gallery& gallery = Services::get<Gallery>();
  if (gallery.access() == Gallery::Access::Denied) return GameMain::OpenAppSetting();
  if (!gallery.busy()) start(PickImage(gallery.pick("image/png", false)));
}
Routine Control_MunpaMarkChange::PickImage(Later<Gallery::Picked> picked) {
  co_await picked;
  const std::vector<std::string>& paths = picked.get().paths;
  Log::log("Permission result: {}", int(picked.get().access));
  if (paths.empty()) co_return;
  Log::log("Image path: {}", paths.front());
  const auto bytes = Files::read(paths.front());
  OnGetTexture(bytes ? decodePicture(*bytes) : nullptr, paths.front());
}
void Control_MunpaMarkChange::OnGetTexture(std::shared_ptr<Picture> picture, const std::string& path) {
  constexpr int side = 256;
  if (picture && picture->width == side && picture->height == side) {
    imagePath = path;
    own_ = Sprite{.name = "GuildMark_chosen", .picture = picture};
    Sprites::add("chosen guild mark", own_);
  } else {
    imagePath.clear();
    Log::error("Couldn't load texture from {}", path);
    toast("선택한 사진의 크기가 올바르지 않습니다.");
  }
  showMark();
}
