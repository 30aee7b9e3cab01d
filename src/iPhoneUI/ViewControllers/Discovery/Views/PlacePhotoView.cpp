/*
 * Shows a photo under a gradient, with corners painted over both. The photo comes from a URL
 * through the base class, or from a search by location that answers later through a callback.
 * search_ holds that request so that showPhoto() can cancel it.
 */
#include "iPhoneUI/ViewControllers/Discovery/Views/PlacePhotoView.h"

#include "Core/Photos/Locations/LocationImageProvider.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"

namespace {

class RoundedFrame : public UIView
{
public:
    RoundedFrame(double radius, unsigned corners, const QColor &color)
        : radius_(radius), corners_(corners), color_(color)
    {
        setUserInteractionEnabled(false);
    }

    void drawRect(QPainter &painter, const QRectF &) override
    {
        QPainterPath outside;
        outside.addRect(bounds());
        painter.setRenderHint(QPainter::Antialiasing);
        // Taking the rounded shape away from the full rectangle leaves just the corners to paint,
        // and the photo between them stays visible.
        painter.fillPath(outside - roundedCornersPath(bounds(), corners_, {radius_, radius_}),
                         color_.isValid() ? color_ : colorBehind());
    }

private:
    // Starts above the photo view itself, whose own gray background would otherwise be found
    // first. Translucent backgrounds are passed over until one has an alpha of 255; without such a
    // view the corners are white.
    QColor colorBehind() const
    {
        const UIView *behind = superview() ? superview()->superview() : nullptr;
        while (behind && behind->backgroundColor().alpha() < 255)
            behind = behind->superview();
        return behind ? behind->backgroundColor() : QColor(Qt::white);
    }

    const double radius_;
    const unsigned corners_;
    const QColor color_;
};

} // namespace

PlacePhotoView::PlacePhotoView(const QSizeF &photoSize)
    : photoSize_(photoSize), shade_(std::make_shared<RZGradientView>())
{
    setFill(true);
    setCornerRadius(0);
    setHidesActivityIndicator(true);
    setBackgroundColor(resvanaGrayColor03());
    setIsAccessibilityElement(false);
    // Between two pixels, the shade and the corners would cover the photo's last row only in part.
    layer()->setShouldRasterize(true);
    shade_->setUserInteractionEnabled(false);
    setShade(Qt::black, 0.7);
    addFillingSubview(*this, shade_);
}

void PlacePhotoView::setShade(const QColor &color, double strength)
{
    shade_->setGradientColor(color);
    // With a strength of 0.7 the alpha is 0 at the top, 0.084 at 35 % of the height and 0.7 at the
    // bottom, so the darkening gathers under the text.
    shade_->setLocationsAndAlphas({{0, 0}, {0.35, strength * 0.12}, {1, strength}});
}

void PlacePhotoView::showPhoto(const QUrl &url)
{
    // Comes before the early return, as a search still running could otherwise replace a photo
    // that is to stay.
    search_.cancel();
    if (photo() && photo()->url() == url)
        return;
    const auto photo = std::make_shared<URLImage>(url);
    photo->setFilledSize(photoSize_);
    setPhoto(url.isEmpty() ? nullptr : photo);
    loadImage();
}

void PlacePhotoView::showPhotoOf(const Location &place)
{
    // The former photo goes at once, because the search may find nothing; a null image is ignored
    // and the gray background remains.
    unsetImage();
    search_ = LocationImageProvider::instance().imageForLocation(place, [this](const UIImage &image, bool) {
        if (!image.isNull())
            showInstead(image);
    });
}

void PlacePhotoView::setRounding(double radius, unsigned corners, const QColor &outside)
{
    // Added after the constructor's shade, so it covers the shade's corners too. Each call adds
    // another frame, so call this once for a view.
    addFillingSubview(*this, std::make_shared<RoundedFrame>(radius, corners, outside));
}
