/*
 * Shows a place's photo with its name and subtitle on top, starting with a coloured background and
 * a symbol that a loaded photo later replaces. The constructor loads the layout, which fills the
 * view pointers, then supplies the values that the labels are bound to. The remaining methods rely
 * on those pointers. loadPhoto swaps the image and adds the gradient only when a photo has
 * arrived, so a failed download leaves the symbol in place.
 */
#include "iPhoneUI/ViewControllers/Guides/Place/Header/RZGuideLocationDetailHeaderImageTableViewHeader.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"
#include "UI/Guides/GuideSymbols.h"
#include "UI/ServerDrivenViews/BoundLabel.h"
#include "iPhoneUI/ViewControllers/Guides/Place/PlaceValues.h"

using Header = RZGuideLocationDetailHeaderImageTableViewHeader;

static constexpr double headerMargin = 16, headerBottomMargin = 24;

// Ties makeLayout to the name that the constructor also passes to SSVContainerView.
const SSVShippedLayout Header::shippedLayout("RZGuideLocationDetailHeaderImageTableViewHeader", &Header::makeLayout);

Header::RZGuideLocationDetailHeaderImageTableViewHeader(const RZGuideLocation &location,
                                                        const AttributedString &subtitle)
    : SSVContainerView("RZGuideLocationDetailHeaderImageTableViewHeader")
{
    // Has to come first, as the view pointers used below are null until a layout has filled them.
    loadServerSideView();
    boundObjects()->set("location", placeValues(location));
    boundObjects()->set(
        "header", QVariantMap{{"title", location.locationName}, {"attributedSubtitle", QVariant::fromValue(subtitle)}});
    // The values were set after the views had been created, so the labels must read them again.
    rebindProperties();

    const GuidePlaceKind kind = location.locationRecord.type;
    headerImage_->setBackgroundColor(colorForMapLocationType(kind));
    // Center keeps the symbol at its own size instead of stretching it over the whole header.
    headerImage_->setContentMode(UIViewContentMode::Center);
    headerImage_->setImage(
        iconImage(characterIconForMapLocationType(kind), 20 * UIScreen::main().scale(), QColor(255, 255, 255, 77)));
}

const Fields &Header::fields() const
{
    // Built once and shared by all instances, which works because it holds pointers to members,
    // not views.
    static const Fields table = SSVContainerView::fields().with({
        field("headerImage", &Header::headerImage_).required(),
        field("bottomBackground", &Header::bottomBackground_).required(),
        field("locationNameLabel", &Header::locationNameLabel_).required(),
        field("locationTypeLabel", &Header::locationTypeLabel_).required(),
    });
    return table;
}

std::shared_ptr<UIView> Header::makeLayout()
{
    constexpr double shadeAboveTexts = 48;
    headerImage_ = std::make_shared<UIImageView>();
    // A photo that is scaled to fill can be larger than the view and would otherwise be drawn
    // beyond its edges.
    headerImage_->setClipsToBounds(true);
    locationNameLabel_ = boundLabel("header.title", resvanaHeading2Medium(), Qt::white);
    locationNameLabel_->setAccessibilityTraits(TraitHeader);
    locationTypeLabel_ = styledLabel(resvanaSubtitle(), Qt::white, 0);
    declareBinding(*locationTypeLabel_, "attributedTextKeypath", "header.attributedSubtitle");

    // Its height follows from its contents: 48 above the name, 4 between the labels and 24 below
    // them. Since only its bottom is tied to the root, longer texts make it grow upwards.
    bottomBackground_ = std::make_shared<UIView>();
    addConstrainedSubviews(*bottomBackground_, {locationNameLabel_, locationTypeLabel_});
    activate({
        locationNameLabel_->top() == bottomBackground_->top() + shadeAboveTexts,
        locationTypeLabel_->top() == locationNameLabel_->bottom() + 4,
        locationTypeLabel_->bottom() == bottomBackground_->bottom() - headerBottomMargin,
    });
    // The trailing edge is only an upper limit, so a label can be narrower than the header and
    // leave room for a button.
    for (const auto &label : {locationNameLabel_, locationTypeLabel_})
        activate({label->leading() == bottomBackground_->leading() + headerMargin,
                  label->trailing() <= bottomBackground_->trailing() - headerMargin});

    auto root = std::make_shared<UIView>();
    // Added before the texts' container, so that the photo lies behind it.
    addFillingSubview(*root, headerImage_);
    addConstrainedSubviews(*root, {bottomBackground_});
    activate({bottomBackground_->leading() == root->leading(), bottomBackground_->trailing() == root->trailing(),
              bottomBackground_->bottom() == root->bottom()});
    return root;
}

void Header::addButton(const std::shared_ptr<UIView> &button)
{
    // Both labels need a limit, since either can be the wider one.
    addConstrainedSubviews(*bottomBackground_, {button});
    activate({button->bottom() == bottomBackground_->bottom() - headerBottomMargin,
              button->trailing() == bottomBackground_->trailing() - headerMargin,
              button->leading() >= locationNameLabel_->trailing() + 8,
              button->leading() >= locationTypeLabel_->trailing() + 8});
}

void Header::loadPhoto(const QUrl &url, const QSizeF &size)
{
    if (url.isEmpty())
        return;
    // Kept in a member because the download outlasts this call.
    photo_ = std::make_shared<URLImage>(url);
    photo_->setFilledSize(size);
    photo_->loadWithCallback(guarded(this, [this](const UIImage &image, const Error &error, bool) {
        if (error || image.isNull())
            return;
        // The symbol was centred at its own size; a photo has to cover the view.
        headerImage_->setContentMode(UIViewContentMode::ScaleAspectFill);
        headerImage_->setImage(image);
        drawGradients();
    }));
}

void Header::setSpokenSubtitle(const QString &text)
{
    locationTypeLabel_->setAccessibilityLabel(text);
}

void Header::setPhotoAction(const QString &name)
{
    headerImage_->setIsAccessibilityElement(true);
    headerImage_->setAccessibilityLabel(name);
    headerImage_->setAccessibilityTraits(TraitButton | TraitImage);
}

// Keeps the texts legible on any photo.
void Header::drawGradients()
{
    const auto gradient = std::make_shared<RZGradientView>();
    gradient->setLocationsAndAlphas({{0, 0}, {0.5, 0.45}, {1, 0.6}});
    addFillingSubview(*bottomBackground_, gradient);
    // The gradient was added last and would cover the texts if it stayed in front.
    bottomBackground_->sendSubviewToBack(gradient.get());
}
