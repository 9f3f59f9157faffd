// Client and operator together: materials become a thing, and five pieces one.
#include "core/Items.h"
#include "features/alchemy/UICon_Alchemy.h"
#include "features/crafting/UICon_Confirm_MakeResult.h"
#include "features/crafting/UICon_Make.h"
#include "features/draws/screen/UICon_Gacha.h"
#include "login/Played.h"

namespace {
struct PlayedMaking : Played {
  void give(int item, int count = 1) {
    NetworkMain::SendPacket(CP_GM_Msg{.iType = 1, .iIndex = item, .iCnt = count});
    live(0.3);
  }
};

TEST_F(PlayedMaking, MaterialsBecomeAThingAndFivePiecesOne) {
  constexpr int potion = 302, herb = 603, bone = 611, essence = 541;
  order(10, 100'000);  // money
  give(herb, 20);
  give(bone, 10);
  const int before = GameMain::GetInvenItemCount(potion);
  UIManager::UIOpen(enum_UICon::UICon_Make);
  live(0.5);
  shown<UICon_Make>()->showRecipe(potion);
  shown<UICon_Make>()->Plus(10);  // as many as there is material for
  look("to be made");
  tap("Btn_Before");
  ASSERT_TRUE(until([] { return shown<UICon_Confirm_MakeResult>(); }, 10));
  EXPECT_EQ(GameMain::GetInvenItemCount(potion), before + 5);
  back();
  click<UICon_Make>("Close");

  give(essence);
  for (const int piece : {121, 122, 131, 101, 102}) give(piece);
  UIManager::UIOpen(enum_UICon::UICon_Alchemy);
  live(0.5);
  for (const int piece : {121, 122, 131, 101, 102})
    for (int line = 0; line < 20; ++line) {
      const ItemIcon_New& icon = *row(line).object->get<ListItem_AlchemyList>()->_ItemIcon;
      if (icon.index != piece || icon.LiveData->reinforcement != 0) continue;
      click("ClickListItem", row(line));
      live(0.1);
      break;
    }
  tap("Button_Confirm");
  live(0.3);
  tap("RightBtn");
  ASSERT_TRUE(until([this] { return control("Button_Alchemy")->touchable; }, 5));
  look("what may come");
  tap("Button_Alchemy");
  live(0.3);
  click("Click_RightBtn");
  ASSERT_TRUE(until([] { return shown<UICon_Gacha>(); }, 10));
}
}  // namespace
