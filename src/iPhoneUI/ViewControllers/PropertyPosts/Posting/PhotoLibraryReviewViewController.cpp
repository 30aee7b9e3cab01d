/*
 * Builds a black screen that fits a picked photo between the property's details at the top and a
 * bar with two buttons at the bottom. loadView() creates the views, pins them into one vertical
 * chain and hands each tap to the callback. The screen doesn't dismiss itself or send anything, so
 * what follows a tap is up to the owner.
 */
#include "iPhoneUI/ViewControllers/PropertyPosts/Posting/PhotoLibraryReviewViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/PropertyPosts/Posting/HotelInfoOverlayView.h"

void PhotoLibraryReviewViewController::loadView()
{
    constexpr double margin = 20, barHeight = 72;
    // The callback is looked up when a button is tapped, so the owner can assign it after
    // construction. It is called without a check and must be set before the first tap.
    const auto makeButton = [this](const QString &title, const UIFont &font, bool isChosen) {
        auto button = std::make_shared<UIButton>();
        button->titleLabel()->setFont(font);
        button->setTitle(title);
        button->setTitleColor(Qt::white);
        button->setTitleColor(QColor(255, 255, 255, 128), StateHighlighted);
        ignoreHastyTaps(*button);
        button->onTap([this, isChosen] { callback(isChosen); });
        return button;
    };
    const auto buttons =
        rowOf({makeButton(translatedStringForTag("ios_hp_photo_library_action_cancel"), resvanaTitle(), false),
               makeButton(translatedStringForTag("ios_hp_photo_library_action_choose"), resvanaTitleSemibold(), true)});
    buttons->setDistribution(UIStackViewDistribution::EqualSpacing);
    const auto imageView = std::make_shared<UIImageView>();
    imageView->setContentMode(UIViewContentMode::ScaleAspectFit);
    imageView->setImage(image_);
    // With nearly no resistance to being squeezed, a tall photo shrinks instead of pushing the
    // overlay or the buttons out of place.
    imageView->setContentCompressionResistancePriority(1, UILayoutConstraintAxis::Vertical);
    const auto overlay = std::make_shared<HotelInfoOverlayView>(*hotel_);

    auto view = std::make_shared<UIView>();
    view->setBackgroundColor(Qt::black);
    addConstrainedSubviews(*view, {imageView, overlay, buttons});
    setView(view);
    // The image view has no height of its own and gets what the overlay and the 72-point bar
    // leave. In a view 800 points high it ends at 728.
    activate({
        overlay->top() == topLayoutGuide()->bottom(),
        overlay->leading() == view->leading(),
        overlay->trailing() == view->trailing(),
        imageView->top() == overlay->bottom(),
        imageView->leading() == view->leading(),
        imageView->trailing() == view->trailing(),
        imageView->bottom() == buttons->top(),
        buttons->leading() == view->leading() + margin,
        buttons->trailing() == view->trailing() - margin,
        buttons->height() == barHeight,
        buttons->bottom() == view->bottom(),
    });
}
