#pragma once
#include "engine/draw/Sprites.h"
#include "engine/services/Gallery.h"
#include "ui/Helpers.h"

class ImageUploader;

class ListItem_MunpaMarkColor : public ListItem {
 public:
  WIDGETS(Img_ColorImage)
  CLICKS(ClickColor)
  void ClickColor();
  Vec2 ownSize() const override { return {80, 80}; }
};

// A new mark for the guild, step by step: its figure, its border, a last look; or a picture of the player's own.
class Control_MunpaMarkChange : public UICon {
 public:
  WIDGETS(SelectCon, SelectMarkCon, SelectMarkBgCon, Obj_SelectMark, CustomCon, displayImage, Obj_InfoText,
          MarkConfirmCon, Img_ConfirmInner, Img_ConfirmOutline, Obj_ResultMark, Img_ResultMarkInner,
          Img_ResultMarkOutline, Obj_ResultFlag, Img_ResultFlagInner, Img_ResultFlagOutline, CustomConBtn, Img_Me,
          Text_Confirm)
  Widgets List_MarkInner{this, "List_MarkInner", 19}, List_MarkOutline{this, "List_MarkOutline", 13};  // 0: none
  Rows<ListItem_MunpaMarkColor> List_Colors{this, "List_Colors", {.perLine = 4, .row = {80, 80}}};
  CLICKS(ClickCustomImage, ClickSelectGalleryImage, ClickConfirm)
  CLICKS_EACH(19, ClickInnerMark)
  CLICKS_EACH(13, ClickOutlineMark)
  CLICKS_EACH(2, ClickShowFlagSample)

  void onBuilt() override;
  void fill() override;
  void ClickInnerMark(int index);
  void ClickOutlineMark(int index);
  void SelectColor(int color);
  void ClickShowFlagSample(bool isFlag);
  void ClickCustomImage();  // may the guild have a picture of its own?
  void CustomAvailableResult();
  void ClickSelectGalleryImage();
  void OnGetTexture(std::shared_ptr<Picture> picture, const std::string& path);
  void ClickConfirm();

 private:
  enum class Step { Figure, Border, Custom, Confirm };
  void go(Step step);
  void showMark();
  void upload();
  Routine PickImage(Later<Gallery::Picked> picked);

  Step step_ = Step::Figure;
  int iCurrentMarkIdx = 1, iCurrentMarkBgIdx = 1, iCurrentMarkColorIdx = 1, iCurrentMarkBgColorIdx = 1;
  std::string imagePath;  // of the player's own picture; empty: none
  Sprite own_;
  Ref<ImageUploader> uploader_;
};

namespace NetworkMain {
void ChangeMunpaSymbol(int symbolIdx, int symbolBgIdx, int symbolColor, int symbolBgColor);
void CustomMunpaSymbolCheck();
}  // namespace NetworkMain
