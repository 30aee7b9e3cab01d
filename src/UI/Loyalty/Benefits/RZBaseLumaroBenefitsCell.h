#pragma once

#include "Platform/Scrolling/Tables/UITableView.h"

class Hotel;
class RZLumaroBenefitsView;

// The base of the self-sizing rows that show a property's member perks. Subclasses place its three views.
class RZBaseLumaroBenefitsCell : public UITableViewCell
{
public:
    void setHotel(const Hotel &hotel) { setupBenefitsView(hotel); }

protected:
    RZBaseLumaroBenefitsCell();
    virtual void setupBenefitsView(const Hotel &hotel);

    const std::shared_ptr<UILabel> titleLabel_;
    const std::shared_ptr<UIImageView> badgeView_;
    const std::shared_ptr<RZLumaroBenefitsView> legendView_;
};
