#pragma once

#include "UI/DesignSystem/Properties/RZSoldoutView.h"

class Hotel;

// Dims a sold-out property's card under a tilted stamp. Hidden for other properties.
class SoldoutVeil : public UIView
{
public:
    SoldoutVeil();

    void setHotel(const Hotel &hotel);
    RZSoldoutView &stamp() const { return *stamp_; }

    void layoutSubviews() override;

private:
    const std::shared_ptr<RZSoldoutView> stamp_ = std::make_shared<RZSoldoutView>();
};
