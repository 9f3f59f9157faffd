// The device's store: what it takes money for comes, once.
#include "core/Player.h"
#include "data/shop/TextData_CashShop.h"
#include "engine/services/Payments.h"
#include "features/cashshop/UICon_CashShop.h"
#include "sandbox/evening/Eyes.h"
#include "sandbox/evening/Fingers.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Player.h"
#include "ui/framework/UIManager.h"

namespace {
TextData_CashShop& catalogue() { return TextDataHolder::GetTextData_CashShop(); }

struct DevicesStore : Payments {
  struct Payment {
    std::string code;
    Later<Answer> answer;
    double age = 0;
  };
  std::vector<Payment> all;
  int asked = 0;
  Later<Answer> pay(const std::string& code) override {
    ++asked;
    return all.emplace_back(code).answer;
  }
};
DevicesStore& store() { return dynamic_cast<DevicesStore&>(Services::get<Payments>()); }

class Purchases : public Eye {
 public:
  explicit Purchases(Evening& evening) : Eye(evening) { Services::use<Payments>(std::make_unique<DevicesStore>()); }
  ~Purchases() override { Services::use<Payments>({}); }
  void sees(Vec2) override { catalogue().Store = ::Store::Google; }
  void frame() override {
    constexpr double thinks = 2, tells = 15;  // seconds: he confirms it; the operator hears of it
    std::vector<DevicesStore::Payment>& all = store().all;
    for (auto& one : all) {
      one.age += OneClock::frameLength;
      if (one.age >= thinks && !one.answer.done())
        one.answer.finish({evening.happens(80) ? Answer::Done : Answer::Cancelled});
    }
    std::erase_if(all, [&](const DevicesStore::Payment& one) {
      if (one.age < thinks) return false;
      return one.answer.get().outcome != Answer::Done || (one.age >= tells && deliver(one.code));
    });
  }

 private:
  bool deliver(const std::string& code) {  // false: he isn't there
    for (const auto& [index, product] : catalogue().m_dicTextData_CashShop) {
      if (product.strCashShop_PlaySotreProducCode != code) continue;
      const int why = evening.device.game().with([index, name = player::name()](sandbox::World& world) {
        const sandbox::Character* const me = world.named(name);
        sandbox::Player* const his = me ? world.playerOf(me->unique) : nullptr;
        return his && his->inWorld ? sandbox::deliverPaid(*his, index) : -1;
      });
      if (why > 0) evening.fault(fmt::format("he has paid for what he can't have ({}): {}", why, code));
      return why >= 0;
    }
    return true;
  }
};
}  // namespace

std::unique_ptr<Eye> eyes::purchases(Evening& evening) { return std::make_unique<Purchases>(evening); }

void fingers::payInStore(Evening& his) {
  std::vector<int> products;
  for (const auto& [index, product] : catalogue().m_dicTextData_CashShop)
    if (cashshop::isForMoney(product)) products.push_back(index);
  const int product = his.oneOf(products);
  UIManager::UIOpen(enum_UICon::UICon_CashShop);
  his.rest(2);
  for (int times = 1 + his.below(3); times > 0; --times) {
    const Ref<UICon_CashShop> shop = shown<UICon_CashShop>();
    if (!shop) return;
    shop->ClickWantCashItemOutCashShop(product);  // as a link to it does
    his.rest(0.5);
    std::vector<ListItem_CashShop*> rows = shop->object().allBelow<ListItem_CashShop>(false);
    std::erase_if(rows, [&](const ListItem_CashShop* one) { return one->DataKey != product; });
    if (rows.empty() || !Finger::free(rows[0]->object())) return;
    his.press(rows[0]->object().screenRect().center());
    his.rest(1 + his.late);
    if (!shop) return;
    const Ref<SceneObject> buys = shop->Control_GoodsDetail->object().descendant("Button_Buy");
    if (!buys || !Finger::free(*buys)) continue;
    his.did(fmt::format("pays for product {} in the device's store", product));
    const int asked = store().asked;
    his.press(buys->screenRect().center());
    his.rest(0.2);
    const bool comesBefore = shop && shop->Control_Storage->activeSelf();  // what he has paid for already
    if (shop && store().asked == asked && !shop->Control_GoodsDetail->activeSelf() && !comesBefore &&
        !cashshop::limitOf(*cashshop::productOf(product)))
      his.fault("the store isn't asked for what he may have again");
    his.rest(his.between(0, 8));
  }
}
