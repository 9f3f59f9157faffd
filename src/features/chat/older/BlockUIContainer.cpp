#include "features/chat/older/BlockUIContainer.h"

#include "core/Icons.h"
#include "core/Jobs.h"
#include "engine/InputState.h"
#include "features/friends/Relations.h"

void ListItem_BlockUser::SetListItem(const std::string& name) {
  const auto job = GameMain::dic_BlockUser_New.at(name).job;
  const std::string icon = GameMain::GetOlderJobIcon(int(job));
  Text_Name = name;
  Image_JobIcon.sprite(icon.empty() ? UIManager::GetJobIcon(job, 2).name : icon);
}
void ListItem_BlockUser::ClickListItem() { above<BlockUIContainer>(*this).SelectedBlockUser(ListArr); }

void BlockUIContainer::onBuilt() {
  RectTransform_Block.fill(
      [](ListItem_BlockUser& row, int i) { row.SetListItem(GameMain::dic_BlockUser_New.keys().at(size_t(i))); });
}
void BlockUIContainer::onFrame() {
  if (listed_ != GameMain::dic_BlockUser_New.size()) OpenBlockUserList();
}
void BlockUIContainer::OpenBlockUserList() {
  listed_ = GameMain::dic_BlockUser_New.size();
  show();
  BlockNameClickedConClose();
  RectTransform_Block.count(listed_);
  _Obj_NoneList.shown(listed_ == 0);
  Text_BlockCnt = fmt::format("{}({}/{})", tr("UI.Chat.Block"), listed_, friends::mostBlocked);
}

void BlockUIContainer::SelectedBlockUser(int place) {
  ClickedBlockUserName = GameMain::dic_BlockUser_New.keys().at(size_t(place));
  RectTransform_Block.choose(place);
  BlockNameClickedCon.show();
  closing_.stop();
  closing_ = start(closeWithNextTap());
}
Routine BlockUIContainer::closeWithNextTap() {
  co_await InputState::nextTap();
  BlockNameClickedConClose();
}
void BlockUIContainer::BlockNameClickedConClose() {
  ClickedBlockUserName.clear();
  RectTransform_Block.choose({});
  BlockNameClickedCon.hide();
}
void BlockUIContainer::ClickBlockRelease() {
  if (!GameMain::dic_BlockUser_New.contains(ClickedBlockUserName)) return BlockNameClickedConClose();
  NetworkMain::UserBlock(ClickedBlockUserName, NetworkMain::Block::Off);
}
