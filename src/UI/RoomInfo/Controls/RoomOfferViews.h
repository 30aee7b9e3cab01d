#pragma once

#include <memory>

class RZRoomBlock;
class UIView;

// Self-sizing rows of views about an offer.

// The price of one room and a higher rack rate, with the occupancy at the trailing edge. Shown only in the catalogue.
std::shared_ptr<UIView> priceAndOccupancyOf(const RZRoomBlock &room);
// The loyalty mark and the deal's badge; hidden without either.
std::shared_ptr<UIView> dealBadgesOf(const RZRoomBlock &room);
