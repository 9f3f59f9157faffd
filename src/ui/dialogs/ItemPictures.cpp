#include "ui/dialogs/ItemPictures.h"

#include "core/Numbers.h"
#include "data/items/TextData_ItemInfo.h"
#include "engine/ui/Widget.h"

void plainPicture(SceneObject& slot, const ItemPicture& item) {
  Widget picture(slot.need<Control>());
  const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().find(item.index);
  picture.sprite(row ? row->strItem_Sprite : item.sprite);
  picture = item.amount ? grouped(item.amount) : "";
  picture.style().align = Align::Right;
  picture.style().valign = VAlign::Bottom;
  picture.style().shadow = true;
}
