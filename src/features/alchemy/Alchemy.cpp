#include "features/alchemy/Alchemy.h"

#include "data/interface/TextData_ErrorMsg.h"
#include "features/alchemy/UICon_Alchemy.h"
#include "features/draws/Draws.h"
#include "net/Handler.h"
#include "net/packets/Crafting.h"
#include "ui/Helpers.h"

State<OrderedMap<int, ItemLiveData_New>> GameMain::Dic_AlchemyInven = fresh;

void NetworkMain::SendAlchemyItem(AlchemyRequest iType, uint64_t uUseItem, std::span<const uint64_t> uItemMatter) {
  CP_ALCHEMY_ITEM asked{.i32RequestType = int(iType), .i64UseItemUnique = uUseItem};
  std::copy_n(uItemMatter.begin(), std::min(uItemMatter.size(), asked.i64ItemUnique.size()),
              asked.i64ItemUnique.begin());
  Log::log("CP_ALCHEMY_ITEM : {}", int(iType));
  request(UILock::Alchemy, asked);
}

namespace {
bool refused(int result) {  // silently, where there are no words for it
  if (TextDataHolder::GetTextData_ErrorMsg().m_dicTextData_ErrorMsg.contains(result)) failed(result);
  return result != 0;
}
void AlchemyItemListProcess(const SP_ALCHEMY_ITEM_LIST& _receive) {
  auto* screen = known<UICon_Alchemy>();
  if (refused(_receive.i32Result)) return;
  const std::vector<int> expected(_receive.i32ItemList.begin(), _receive.i32ItemList.end());
  switch (AlchemyRequest(_receive.i32RequestType)) {
    case AlchemyRequest::Open:
      GameMain::Dic_AlchemyInven.clear();
      for (size_t place = 0; place < _receive.MatterItemList.size(); ++place)
        if (const ItemInfo_New& item = _receive.MatterItemList[place]; item.i64unique != 0)
          GameMain::Dic_AlchemyInven.add(int(place), ItemLiveData_New::from(item));
      if (screen) screen->Open(expected);
      return;
    case AlchemyRequest::DrawAnew:
    case AlchemyRequest::Perform:
    case AlchemyRequest::FirstDraw:
      if (screen) screen->SetExpectationItem(expected);
  }
}
void AlchemyResultItemProcess(const SP_ALCHEMY_ITEM& _receive) {
  if (refused(_receive.i32Result)) return;
  GameMain::Dic_AlchemyInven.clear();
  if (auto* screen = known<UICon_Alchemy>()) screen->SettingUI();
  draws::show(GachaType::ALCHEMY, SummonType::Synthesis, {{_receive.i32ItemIndex}});
}
const net::Reply onList(AlchemyItemListProcess), onResult(AlchemyResultItemProcess);
}  // namespace
