#pragma once

#include "UI/Sharing/RZShareMessage.h"
#include "UI/Sharing/RZWechatShare.h"

class RZCompletedResvana;

// Both name the property and the dates, but never the number or the PIN.
RZShareMessage shareMessageWithResvana(const RZCompletedResvana &resvana);
WechatShareActivity wechatActivityForResvana(const RZCompletedResvana &resvana);
