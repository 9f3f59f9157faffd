#include "core/Friends.h"

namespace GameMain {
State<OrderedMap<CharId, FriendData_New>> dic_Friend_New = fresh, dic_FriendRequest_New = fresh,
                                          dic_FriendAccept_New = fresh, dic_Alert_New = fresh,
                                          dic_BlockUser_Friend = fresh;
State<OrderedMap<std::string, BlockData_New>> dic_BlockUser_New = fresh;
}  // namespace GameMain

bool sameName(std::string_view one, std::string_view other) {
  return std::equal(one.begin(), one.end(), other.begin(), other.end(),
                    [](char a, char b) { return std::tolower(uint8_t(a)) == std::tolower(uint8_t(b)); });
}
