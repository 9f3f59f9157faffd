#pragma once
#include "engine/Precompiled.h"
#include "engine/base/NamedEnum.h"

NAMED_ENUM(enum_ChatType, int, Normal = 0, Server = 1, Local = 2, Guild = 3, World = 4, Party = 5, Whisper = 6,
           System = 7, GwangSalJaAlram = 8, Monkey = 9, BroadCast = 10, BossNpc_Appear = 11, Castle = 12, Alarm = 13,
           Notice_ManageMent = 14, Last = 15)

// Which kinds of lines a chat tab lets through. Kept on the device as JSON.
class ChatSetting {
 public:
  OrderedMap<enum_ChatType, bool> Dic_ChatType_Onoff;
  ChatSetting();  // all
  explicit ChatSetting(const std::vector<enum_ChatType>& enum_ChatTypes);
  virtual ~ChatSetting() = default;
  virtual std::string ToJson() const;
  static std::optional<ChatSetting> FromJson(const std::string& Value);  // none: unreadable

 protected:
  void allOn();
  void read(const class Json& json, const std::string& Value);
};

// One that the player names and fills himself.
class CustumChatSetting : public ChatSetting {
 public:
  std::string _strName;
  bool _bIsOn = false;
  int _i32CustumNum = 0;  // from 0
  CustumChatSetting() = default;
  explicit CustumChatSetting(std::string Name, int i32CustumNum = 0)
      : _strName(std::move(Name)), _i32CustumNum(i32CustumNum) {}
  CustumChatSetting(std::string Name, int i32CustumNum, const std::vector<enum_ChatType>& enum_ChatTypes)
      : ChatSetting(enum_ChatTypes), _strName(std::move(Name)), _i32CustumNum(i32CustumNum) {}

  std::string ToJson() const override;
  static std::optional<CustumChatSetting> FromJson(const std::string& Value);
  void Clear();
  void CopySetting(const CustumChatSetting* chatSetting);  // all but the number
};
