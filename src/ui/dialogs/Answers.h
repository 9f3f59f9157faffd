#pragma once
#include <cstdint>
#include <functional>
#include <string>

// How the windows answer who asked.
using Delegate_ConfirmReceive_Type1 =
    std::function<void(bool confirm, bool check, int val1, int val2, int val3, const std::string& input)>;
using Delegate_ConfirmReceive_ConnectType = Delegate_ConfirmReceive_Type1;
using Delegate_Confirm_OfflineMode_Alarm = Delegate_ConfirmReceive_Type1;
using Delegate_ConfirmReceive_Offline = std::function<void(bool confirm)>;
using Delegate_Confirm_Check = std::function<void(bool confirm, bool bCheck)>;

using Delegate_ConfirmReceive_Cost = std::function<void(bool confirm)>;
using Delegate_ConfirmReceive_Cost_IncludeCheckBox = std::function<void(bool confirm, bool bCheck)>;
using Delegate_ConfirmReceive_Input3 = std::function<void(const std::string& input)>;
using Delegate_ConfirmReceive_Input4 = std::function<void(int amount)>;
using Delegate_ConfirmReceive_Input5 = std::function<void(int64_t amount)>;
using Dele_UICon_ConfirmWin_CheckTyping = std::function<void(bool confirm)>;
using Confirm_Calculator = std::function<void(int iShopIndex, int iValue)>;
using Confirm_Calculator_Deal = std::function<void(int iValue, int index, uint64_t unique)>;

using Delegate_ConfirmReceive_Reward = std::function<void()>;
using Delegate_ConfirmReceive_UpgradeReward = std::function<void()>;
