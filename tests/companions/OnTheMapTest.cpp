// Client and operator together: who was called walks along, and the player is seen in another body.
#include "features/companions/UICon_Companions.h"
#include "login/Login.h"
#include "sandbox/walk/OneClock.h"
#include "sandbox/walk/Walk.h"
#include "world/characters/PC.h"
#include "world/models/ModelSocket.h"
#include "world/objects/FieldObjectManage.h"
#include "world/objects/Pet.h"

namespace {
class CompanionsOnTheMap : public Login {
 protected:
  OneClock clock{server};
  void rest(double seconds) {
    for (double passed = 0; passed < seconds; passed += OneClock::frameLength) clock.frame();
  }
  template <class Screen>
  void use(int piece) {
    UIManager::UIOpen(keyOf<Screen>);
    rest(1);
    Screen* const screen = shown<Screen>();
    ASSERT_TRUE(screen);
    screen->InfoCombine->pick(piece);
    rest(0.5);
    look(readableTypeName(typeid(Screen)));
    screen->InfoCombine->ClickUse();
    rest(2);
  }
};

TEST_F(CompanionsOnTheMap, AreCalledAndSentAway) {
  constexpr int wolf = 5, general = 1;
  Walk walk([&] { clock.frame(); }, OneClock::frameLength, {});
  ASSERT_EQ(walk.play({&Walk::arrive, &Walk::begin}), 0);
  PC& me = *FieldObjectManage::myPC;
  use<UICon_Suho>(wolf);
  EXPECT_EQ(me.list_myPet.size(), 1u);
  me.list_myPet[0]->object().destroy();  // with its map
  clock.frame();
  me.SetSummonSinSu_New(wolf, 0, 0, SinsuType::ShowType);
  ASSERT_EQ(me.list_myPet.size(), 1u);
  EXPECT_TRUE(me.list_myPet[0]);
  const std::string own = me._ModelSocket->_Model->name;
  use<UICon_Transform>(general);
  EXPECT_EQ(me._ModelSocket->_Model->name, "Transform_Model_01");
  look("with both");
  PC* other = nullptr;
  for (const auto& [unique, one] : FieldObjectManage::liveFieldDic)
    if (PC* who = FieldObjectManage::as<PC>(unique); who && who->userName == "연이") other = who;
  ASSERT_TRUE(other);
  EXPECT_EQ(other->list_myPet.size(), 1u);
  me.SetRide(1, 0);
  use<UICon_Transform>(general);
  EXPECT_EQ(me.pcIndex, me.pcOriginIndex);
  me.SetRide(0, 0);
  EXPECT_EQ(me._ModelSocket->_Model->name, own);
  use<UICon_Suho>(wolf);
  EXPECT_TRUE(me.list_myPet.empty());
}
}  // namespace
