/*
 * Builds the header from layers, with the photo at the back, a shade over it, and the title and
 * the yellow search box on top. The setters fill in the city, dates and photo, and taps on the
 * fields go out through the two action blocks. Scrolling takes a separate path: the layout's
 * attributes change only visibility, opacity and transforms, so they leave the constraints and the
 * content alone.
 */
#include "iPhoneUI/ViewControllers/SecretDeals/RZStickyHeaderView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Layout/UILayoutGuide.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Controls/RZDestinationSearchView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"
#include "UI/Images/URLImageView.h"
#include "UI/Presentation/Scrolling/RZHeaderFlowLayoutAttributes.h"
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleDateView.h"

RZStickyHeaderView::RZStickyHeaderView()
    : backgroundImage_(std::make_shared<URLImageView>()),
      titleTextLabel_(styledLabel(resvanaTitleMedium(), Qt::white, 3)), yellowBoxView_(std::make_shared<UIView>()),
      destinationView_(std::make_shared<RZDestinationSearchView>()), checkinView_(std::make_shared<RZSimpleDateView>()),
      checkoutView_(std::make_shared<RZSimpleDateView>())
{
    constexpr double gap = 8, fieldHeight = 50;
    // Trims the photo when applyLayoutAttributes scales it beyond the header's edges.
    setClipsToBounds(true);
    setBackgroundColor(resvanaNavyBlueColor());
    backgroundImage_->setFill(true);
    backgroundImage_->setCornerRadius(0);
    backgroundImage_->setBackgroundColor(resvanaNavyBlueColor());
    backgroundImage_->setIsAccessibilityElement(false);
    // Subviews are drawn in the order they are added, so the shade darkens the photo but not the
    // title or the box. Its opacity runs from 0.6 at location 0 to 0.3 at location 1.
    const auto shade = std::make_shared<RZGradientView>();
    shade->setLocationsAndAlphas({{0, 0.6}, {1, 0.3}});
    addFillingSubview(*this, backgroundImage_);
    addFillingSubview(*this, shade);

    titleTextLabel_->setTextAlignment(TextAlignment::Center);
    yellowBoxView_->setBackgroundColor(resvanaYellowColor());
    for (const auto &date : {checkinView_, checkoutView_})
        date->setCompactMode(true);
    for (UIView *box : std::initializer_list<UIView *>{yellowBoxView_.get(), destinationView_.get(), checkinView_.get(),
                                                       checkoutView_.get()}) {
        // Without clipping, the contents of a box could show outside its rounded corners.
        box->setClipsToBounds(true);
        box->layer()->setCornerRadius(3);
    }
    destinationView_->setBackgroundColor(Qt::white);
    const auto dates = rowOf({checkinView_, checkoutView_}, gap);
    dates->setDistribution(UIStackViewDistribution::FillEqually);
    addFillingSubview(*yellowBoxView_, columnOf({destinationView_, dates}, gap), {gap, gap, gap, gap});

    // An invisible area from the header's top to the box's top. The title is centred in it and so
    // stays midway as the header's height changes.
    const auto above = std::make_shared<UILayoutGuide>();
    addLayoutGuide(above);
    addConstrainedSubviews(*this, {titleTextLabel_, yellowBoxView_});
    // The box gets no height of its own: it follows from its content, 8 + 50 + 8 + 50 + 8 = 124.
    // It is pinned to the bottom, so extra header height goes to the area above it.
    activate({
        destinationView_->height() == fieldHeight,
        dates->height() == fieldHeight,
        yellowBoxView_->leading() == leading() + gap,
        yellowBoxView_->trailing() == trailing() - gap,
        yellowBoxView_->bottom() == bottom() - gap,
        above->top() == top(),
        above->bottom() == yellowBoxView_->top(),
        titleTextLabel_->centerY() == above->centerY(),
        titleTextLabel_->leading() == leading() + 28,
        titleTextLabel_->trailing() == trailing() - 28,
    });
    updateTitles();
}

// Sets the texts that don't depend on the chosen city or dates. It runs at construction and again
// whenever the language changes.
void RZStickyHeaderView::updateTitles()
{
    checkinView_->setTitle(translatedStringForTag("check_in"));
    checkoutView_->setTitle(translatedStringForTag("check_out"));
    showTranslation(*titleTextLabel_, "ios_deals_tagline_be_the_first");
}

void RZStickyHeaderView::setDestinationActionBlock(std::function<void()> action)
{
    destinationView_->onTap(std::move(action));
}

// One action serves both fields, so each handler keeps its own copy. The action must not be empty,
// because calling an empty std::function throws.
void RZStickyHeaderView::setDatesActionBlock(std::function<void(bool)> action)
{
    checkinView_->onTap([action] { action(true); });
    checkoutView_->onTap([action] { action(false); });
}

void RZStickyHeaderView::setBackgroundImageURL(const QUrl &url)
{
    // Setting the address that is already shown returns early, so repeated updates don't load the
    // photo again.
    const auto &photo = backgroundImage_->photo();
    if (photo && photo->url() == url)
        return;
    // An empty address removes the photo and leaves the navy background.
    backgroundImage_->setPhoto(url.isEmpty() ? nullptr : std::make_shared<URLImage>(url));
    backgroundImage_->loadImage();
}

// An empty name means that no city is chosen: the field then shows the prompt in grey instead of a
// name in navy.
void RZStickyHeaderView::setCityName(const QString &name)
{
    UILabel &title = *destinationView_->titleLabel();
    title.setText(name.isEmpty() ? translatedStringForTag("enter_destination") : name);
    title.setTextColor(name.isEmpty() ? resvanaGrayColor02() : resvanaNavyBlueColor());
}

void RZStickyHeaderView::setCheckinDate(QDate date)
{
    checkinView_->setDate(date);
}

void RZStickyHeaderView::setCheckoutDate(QDate date)
{
    checkoutView_->setDate(date);
}

void RZStickyHeaderView::applyLayoutAttributes(const UICollectionViewLayoutAttributes &attributes)
{
    // Attributes of another type carry no progressiveness, so the header keeps its present look.
    const auto *header = dynamic_cast<const RZHeaderFlowLayoutAttributes *>(&attributes);
    if (!header)
        return;
    constexpr double leastVisible = 0.2;
    // The stretch never drops below 1, so the photo fades when the value is under 1 and grows when
    // it is over 1. At 0.1 the photo is hidden; at 0.5 it is half opaque at normal size; at 1.5 it
    // is opaque and scaled by 1.5.
    const double shown = header->progressiveness, stretch = std::max(1.0, shown);
    backgroundImage_->setHidden(shown < leastVisible);
    backgroundImage_->setAlpha(std::min(1.0, shown));
    // Scales the inner image view, so the frame of the photo's container stays as laid out.
    backgroundImage_->imageView()->setTransform(QTransform::fromScale(stretch, stretch));
    // The box takes on 4% of the extra stretch: at a stretch of 1.5 its scale is 1 + 0.5 * 0.04 =
    // 1.02.
    const double boxScale = 1 + (stretch - 1) * 0.04;
    yellowBoxView_->setTransform(QTransform::fromScale(boxScale, boxScale));
}
