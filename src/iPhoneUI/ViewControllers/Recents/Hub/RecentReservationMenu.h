#pragma once

#include <memory>

class RZCompletedResvana;
class RecentHotelsViewController;
class UIView;

// The action sheet of a reservation in the recents hub. On a tablet it points at the row.
void showRecentReservationMenu(RecentHotelsViewController &screen, const std::shared_ptr<RZCompletedResvana> &resvana,
                               const std::shared_ptr<UIView> &row);
