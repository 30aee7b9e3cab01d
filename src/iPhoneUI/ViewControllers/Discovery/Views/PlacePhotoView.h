#pragma once

#include "UI/DesignSystem/Shapes/RoundedCorners.h"
#include "UI/Images/URLImageView.h"

class Location;
class RZGradientView;

// The photo of a place or theme, shaded towards the bottom for the text on it.
class PlacePhotoView : public URLImageView
{
public:
    // Photos are scaled to the size in advance.
    explicit PlacePhotoView(const QSizeF &photoSize);

    void showPhoto(const QUrl &url);
    // For a place whose photo the server didn't send.
    void showPhotoOf(const Location &place);
    void setShade(const QColor &color, double strength);
    // Paints the corners in the colour outside, which is much cheaper than clipping the photo. A null colour is that of
    // the views behind.
    void setRounding(double radius, unsigned corners = allCorners, const QColor &outside = {});
    static constexpr unsigned allCorners =
        RectCornerTopLeft | RectCornerTopRight | RectCornerBottomLeft | RectCornerBottomRight;

private:
    const QSizeF photoSize_;
    const std::shared_ptr<RZGradientView> shade_;
    RequestHandle search_;
};
