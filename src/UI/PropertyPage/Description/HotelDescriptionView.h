#pragma once

#include "Platform/Views/UIView.h"

class Hotel;
class UILabel;

// The beginning of a property's description, above a link to the whole text. Sizes itself.
class HotelDescriptionView : public UIView
{
public:
    explicit HotelDescriptionView(const QRectF &frame = {});

    // Call it again when the description has loaded.
    void setHotel(const Hotel &hotel);
    // Opens the whole text.
    void onTap(std::function<void()> action) { tapped_ = std::move(action); }

private:
    const std::shared_ptr<UILabel> label_;
    std::function<void()> tapped_;
};
