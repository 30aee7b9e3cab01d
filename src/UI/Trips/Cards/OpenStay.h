#pragma once

#include <memory>

class RZCompletedResvana;
class RZUpcomingResvanaCardView;
class UIViewController;

// What a tap on a stay's card opens.
void openStay(UIViewController &from, const std::shared_ptr<RZCompletedResvana> &resvana,
              const RZUpcomingResvanaCardView &card);
