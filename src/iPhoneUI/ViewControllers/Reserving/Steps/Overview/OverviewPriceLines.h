#pragma once

#include "Platform/Views/UIView.h"

class Resvana;

// The priced lines of ResvanaDetailHotelCell. They size themselves.

enum class RoomLines { OnePerOffer, OnePerRoom };
std::shared_ptr<UIView> overviewRoomLines(const Resvana &stay, RoomLines lines);
std::shared_ptr<UIView> overviewTotalLine(const Resvana &stay);
// These two are null if they don't apply.
std::shared_ptr<UIView> overviewLumaroDiscountLine(const Resvana &stay);
std::shared_ptr<UIView> overviewBonusLine(const Resvana &stay);
