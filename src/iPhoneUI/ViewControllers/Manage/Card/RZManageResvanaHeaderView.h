#pragma once

#include "iPhoneUI/ViewControllers/Manage/Card/UpcomingResvanaCardViewBase.h"

class BigDateView;

// The card at the top of the manage screen: adds the days and hours of check-in and check-out.
class RZManageResvanaHeaderView : public UpcomingResvanaCardViewBase
{
public:
    RZManageResvanaHeaderView();

    void configureWithResvana(const RZCompletedResvana &resvana) override;

private:
    const std::shared_ptr<BigDateView> checkInDateView_, checkOutDateView_;
};
