#pragma once

#include "Platform/Views/UIView.h"

class Hotel;
class InfoTextButtonView;
class UILabel;

// The beginning of a property's description, above a link to the whole text unless that is shown already. Sizes itself.
class HotelDescriptionView : public UIView
{
public:
    explicit HotelDescriptionView(const QRectF &frame = {});

    // Call it again when the description has loaded.
    void setHotel(const Hotel &hotel);
    // Opens the whole text.
    void onTap(std::function<void()> action) { tapped_ = std::move(action); }

    void layoutSubviews() override;

private:
    bool isWholeTextShown() const;

    const std::shared_ptr<UILabel> label_;
    const std::shared_ptr<InfoTextButtonView> readFullDescription_;
    std::function<void()> tapped_;
};
