#include "core/PlayData.h"
#include "core/Player.h"
#include "features/companions/Companions.h"
#include "net/packets/Beasts.h"
#include "support/Field.h"
#include "ui/dialogs/UICon_ConfirmWin_Reward.h"
#include "ui/items/UICon_Confirm_Result.h"
#include "world/characters/Persona.h"

namespace {
class Companions : public Field {};
std::map<int, int> sorted(const OrderedMap<int, int>& traits) { return {traits.begin(), traits.end()}; }

TEST_F(Companions, TheListReplacesWhatIsHeldAndTheBooksFollow) {
  SP_SinSu_List all;
  all.stSinsuList[0] = {.iIndex = 4, .iCount = 3, .iSinsungStat = {{1, 2}}, .iSinsungVar = {{7, 0}}};
  all.stSinsuList[1] = {.iIndex = 4, .iCount = 9};
  all.stSinsuList[2] = {.iIndex = 4711, .iCount = 1};
  all.stTransformList[0] = {.iIndex = 1, .iCount = 1};
  all.stTransformEngraveList[0] = {.iIndex = 1, ._i32EngraveIndex = 12};
  receive(all);
  ASSERT_EQ(GameMain::dicSinSu_HoldData.size(), 1u);
  EXPECT_EQ(GameMain::dicSinSu_HoldData.at(4).iSinSu_Cnt, 3);
  EXPECT_EQ(sorted(GameMain::dicSinSu_HoldData.at(4).dic_SinSungStat), (std::map<int, int>{{1, 7}}));
  EXPECT_EQ(GameMain::dicTransform_HoldData.at(1)._i32EngraveIndex, 12);
  EXPECT_TRUE(GameMain::listSinSu_SuJibAttain.empty());
  receive(SP_SinSu{.iSinsuIndex = 2, .iCount = 1, .iType = 1});  // the first entry wants these two
  EXPECT_EQ(GameMain::listSinSu_SuJibAttain, std::vector{1});
}

TEST_F(Companions, TraitsBelongToThePieceWhoeverShowsThem) {
  receive(SP_SinSu{.iSinsuIndex = 1, .iCount = 1, .iType = 2});
  receive(SP_SinSung_Buyeo{.iSinsuIndex = 1, .dwSinsungInfo = {{1 | 5 << 16, 61 | 9 << 16}}, .iType = 2});
  EXPECT_EQ(sorted(GameMain::dicTransform_HoldData.at(1).dic_SinSungStat), (std::map<int, int>{{1, 5}, {61, 9}}));
  EXPECT_EQ(GameMain::_SinsungSaveData.SinsungType, enum_SinsungType::Transform);
}

TEST_F(Companions, ABeastWalksBesideWhoeverHasCalledIt) {
  receive(SP_SINSUSELECT{._i32UseSinsuId = 4});
  EXPECT_EQ(player::beast(), 4);
  EXPECT_EQ(PlayData::_LastSuho, 4);
  receive(SP_SinSu_Appear_New{.dwOwnerFieldunique = mine, .iRealIndex = 4});
  EXPECT_EQ(FieldObjectManage::me<Persona>()->list_myPet.size(), 1u);
  receive(SP_SINSUSELECT{._i32Result = 1, ._i32UseSinsuId = 0});
  EXPECT_EQ(player::beast(), 4);
  receive(SP_SINSUSELECT{});
  receive(SP_SinSu_Appear_New{.dwOwnerFieldunique = mine});
  EXPECT_EQ(player::beast(), 0);
  EXPECT_TRUE(FieldObjectManage::me<Persona>()->list_myPet.empty());
}

TEST_F(Companions, WhatDecomposedBeastsLeaveIsShown) {
  receive(SP_SINSUSCRAP{._i32Result = 1});
  frames(4);
  EXPECT_FALSE(shown<UICon_Confirm_Result>());
  receive(SP_SINSUSCRAP{._i32Arr_ItemIndex = {{601}}, ._i32Arr_ItemCount = {{3}}, ._i32RewardPetExp = 15'000});
  frames(4);
  EXPECT_EQ(shown<UICon_Confirm_Result>()->_infinitScroll->DataCnt, 1);
  EXPECT_EQ(text("Text_RewardCoin", in<UICon_ConfirmWin_Reward>()), "15,000") << "to the last point";
}
}  // namespace
