#include "ui/services/SimpleNamingCon.h"

#include "core/Items.h"
#include "core/Texts.h"
#include "data/companions/TextData_SinSuInfo.h"
#include "data/companions/TextData_TransformInfo.h"
#include "data/items/TextData_ItemInfo.h"
#include "ui/framework/Hooks.h"
#include "ui/services/OnScreen.h"

namespace {
std::string colored(int grade, const std::string& name) {
  return items().GetItemHexColorCodes(grade) + name + "</color>";
}
std::string withNumber(const _TextData_ItemInfo_New& row, const std::string& name, int upOrCnt) {
  if (upOrCnt < 1) return name;
  return row.iItem_EquipType != 0 ? fmt::format("{} {}{}", name, upOrCnt, tr("SYSTEM.BASIC.TYPE.CNT.2"))
                                  : fmt::format("+{} {}", upOrCnt, name);
}
}  // namespace

void ui::explainOff() {
  if (SimpleNamingCon* tags = SimpleNamingCon::get()) tags->SimpleExplainOff();
}

SimpleNamingCon* SimpleNamingCon::get() { return onScreen<SimpleNamingCon>(enum_SortingLayer::UIHighst); }

void SimpleNamingCon::onBuilt() { SimpleExplainOff(); }

void SimpleNamingCon::ClickSuhoIcon(int SinSuID, SceneObject& icon) {
  const _TextData_SinSuInfo* beast = TextDataHolder::GetTextData_SinSuInfo().GetTextdata(SinSuID, 0);
  open(beast ? std::optional(Tag{colored(beast->iSinSu_Class, beast->strSinSu_Name), beast->iSinSu_Class})
             : std::nullopt,
       icon);
}
void SimpleNamingCon::ClickTransformIcon(int TransformID, SceneObject& icon) {
  const _TextData_TransformInfo* form =
      TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo.find(TransformID);
  open(form ? std::optional(Tag{colored(form->iTransform_Class, form->strTransform_Name), form->iTransform_Class})
            : std::nullopt,
       icon);
}
void SimpleNamingCon::ClickItemIcon(uint64_t uItemUnique, SceneObject& icon) {
  const ItemLiveData_New* owned = GameMain::inventoryItems_New.find(uItemUnique);
  const _TextData_ItemInfo_New* row = owned ? items().find(owned->index) : nullptr;
  if (!row) return open({}, icon);
  ClickItemIcon(row, owned->boundType, icon, row->iItem_EquipType != 0 ? owned->qtx : owned->reinforcement);
}
void SimpleNamingCon::ClickItemIcon(const _TextData_ItemInfo_New* itemData, bool broundType, SceneObject& icon,
                                    int upOrCnt) {
  if (!itemData) return open({}, icon);
  const std::string name = withNumber(*itemData, itemData->GetName(broundType), upOrCnt);
  open(Tag{name, itemData->iItem_ItemRank, true, 30, true}, icon);
}

void SimpleNamingCon::ClickPicture(const std::string& name, SceneObject& icon) {
  open(Tag{.text = name, .beside = 30}, icon);
}

void SimpleNamingCon::open(std::optional<Tag> tag, SceneObject& icon) {
  if (!tag) return SimpleExplainOff();
  start(openLater(*tag, icon));
}
Routine SimpleNamingCon::openLater(Tag tag, Ref<SceneObject> icon) {
  co_await nextFrame;
  if (!icon) co_return;
  SimpleExplain.show();
  Text_SimpleExplain = tag.text;
  Text_SimpleExplain.textColor(tag.inColor ? items().GetItemColor(tag.grade, false) : colors::white);
  SimpleExplain.sprite(items().GetClassBgName(tag.grade));
  SceneObject& panel = SimpleExplain.object();
  panel.setSize({Text_SimpleExplain.preferredWidth() + 48, panel.height()});

  const Ref<UICon>* bag = UIManager::dic_UICon.find(enum_UICon::UICon_Inven);
  const bool onBag = tag.item && bag && *bag && (*bag)->activeSelf();
  panel.setParent(onBag ? &(*bag)->object() : icon.get(), false);
  panel.placement.position = onBag ? Vec2{-590, 0} : Vec2{tag.beside, 0};
  panel.setParent(&object());  // it stays where it is seen, and must not go when the icon does
  const Rect place = panel.screenRect();
  const float cutOff = place.x + place.width - Screen::size().x;
  if (cutOff > 0) panel.setPosition(panel.position() - Vec3{cutOff, 0, 0});
  panel.setLastSibling();
}
