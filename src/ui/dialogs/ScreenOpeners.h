#pragma once
#include "core/ItemLiveData.h"
#include "net/Unique.h"
#include "ui/dialogs/Opener.h"
#include "ui/dialogs/Openers.h"

class UICon_Item_Detail;
struct Chat_Hrf_Data;
enum class enum_UICon_Item_DetailOpenType : int;

// The openers of screens that show something at once: a player's card, a chat partner, an item. Each screen says how it
// is filled (see Opener.h).
namespace UIManager {
inline Opener<void(FieldId unique)> UIOpen_CharSelect{enum_UICon::UICon_Confirm_CharSelect, "UIOpen_CharSelect"};
inline Opener<void(int result, CharId unique, std::string name)> UIOpen_Chat_Wisper{enum_UICon::UICon_Chat,
                                                                                    "UIOpen_Chat_Wisper"};
inline Opener<void(std::shared_ptr<Chat_Hrf_Data> link)> UIOpen_Chat_HrefLink{enum_UICon::UICon_Chat,
                                                                              "UIOpen_Chat_HrefLink"};

// --- an item's detail: one that somebody has, or one that is only known by its index
inline Opener<void(ItemLiveData_New item, enum_UICon_Item_DetailOpenType type)> openOwnedItem{
    enum_UICon::UICon_Item_Detail, "DetailOpen of an owned item"};
inline Opener<void(int index, bool bBoundType, int Up, enum_UICon_Item_DetailOpenType type)> openItem{
    enum_UICon::UICon_Item_Detail, "DetailOpen of an item"};
void UIOpen_DetailItem(const ItemLiveData_New& item, enum_UICon_Item_DetailOpenType type);
void UIOpen_DetailItem(int index, bool bBoundType, int Up, enum_UICon_Item_DetailOpenType type);
// The same from the alchemy's list, whose chosen row then shows its own detail and lets go.
void UIOpen_AlchemyDetailItem_Index(int index, bool boundType, enum_UICon_Item_DetailOpenType type);
void UIOpen_AlchemyDetailItem_liveData(const ItemLiveData_New& item, enum_UICon_Item_DetailOpenType type);

// --- what was won
inline Opener<void(std::vector<int> index, std::vector<bool> boundType, std::vector<int> Counts, std::string Title,
                   Costs costs)>
    openResult{enum_UICon::UICon_Confirm_Result, "Open of the result window"};
inline Opener<void(std::vector<ItemLiveData_New> items, std::string Title, Costs costs)> openResultOfItems{
    enum_UICon::UICon_Confirm_Result, "Open of the result window with items"};
void UIOpen_UICon_Confirm_Result(std::vector<int> index, std::vector<bool> boundType, std::vector<int> Counts,
                                 std::string Title, Costs costs);
void UIOpen_UICon_Confirm_Result(std::vector<ItemLiveData_New> items, std::string Title, Costs costs);
}  // namespace UIManager

namespace ui {
// The alchemy screen's chosen row shows its item's detail and is no longer chosen.
void showChosenAlchemyItem();
}  // namespace ui
