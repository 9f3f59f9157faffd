#include "features/companions/older/Control_Sinsu_Engrave.h"

#include "data/growth/TextData_EngraveTransform.h"
#include "net/Handler.h"
#include "net/packets/Transforms.h"
#include "ui/framework/OlderWindows.h"

State<OrderedMap<int, int>> older::beastEngravings = fresh;

bool Control_Sinsu_Engrave::holds() const { return GameMain::dicSinSu_HoldData.contains(form_); }
const _TextData_EngraveTransform* Control_Sinsu_Engrave::engraving() const {
  const int row = older::beastEngravings.get(form_);
  return TextDataHolder::GetTextData_EngraveTransform().m_dicTextData_EngraveTransformInfo.find(row);
}

static const net::After onEngraved(+[](const SP_AVATAR_ENGRAVE& answer) {
  const int beast = -std::max(answer._i32AvatarIndex, -std::numeric_limits<int>::max());  // it may name anything
  const bool refused = answer._i32Result != 0;  // and may name nothing
  if (beast <= 0 && !refused) return;
  if (!refused) older::beastEngravings.set(beast, answer._i32EngraveOption);
  if (auto* panel = older::shown<Control_Sinsu_Engrave>()) panel->ClickEngrave_ServerRespone(answer._i32Result, beast);
});
