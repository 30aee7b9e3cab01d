#pragma once

#include "Platform/Views/UIView.h"

class RZCompletedResvana;
class UILabel;
class UIStackView;

// A card with the property's name and city and the total price. Subclasses add rows under them.
class UpcomingResvanaCardViewBase : public UIView
{
public:
    UpcomingResvanaCardViewBase();

    virtual void configureWithResvana(const RZCompletedResvana &resvana);

protected:
    UIStackView &rows() const { return *rows_; }

private:
    const std::shared_ptr<UILabel> titleLabel_, priceLabel_, cityLabel_;
    const std::shared_ptr<UIStackView> rows_;
};
