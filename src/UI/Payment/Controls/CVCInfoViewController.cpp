/*
 * Explains the security code with an animated picture of a card. The card type sets one flag at
 * construction, and that flag chooses the text, the first image, the marker height and whether the
 * card has to turn. viewDidLoad builds the views and picks the phone or tablet arrangement;
 * viewWillAppear resets the picture, and viewDidAppear starts the animation. For a code on the
 * back, the steps are a pause, a flip and then a growing marker, of one second each. Closing stops
 * whichever step is pending or running.
 */
#include "UI/Payment/Controls/CVCInfoViewController.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Layers/CAGradientLayer.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The marker frame is given in points of this size, so the two must change together.
static constexpr QSizeF explainedCardSize(259, 168);

static std::shared_ptr<UIView> makeExplanationPanel()
{
    const auto gradient = std::make_shared<CAGradientLayer>();
    gradient->setColors({resvanaBrightBlueColor(), resvanaNavyBlueColor()});
    return std::make_shared<UIView>(QRectF(), gradient);
}

// The type is only read here and the pointer is not kept. With null, the code is taken to be on
// the back.
CVCInfoViewController::CVCInfoViewController(const CreditCardType *cardType)
    : isCodeOnFront_(cardType && cardType->isAmericanExpress()), cardContainerView_(std::make_shared<UIView>()),
      cvcMarker_(std::make_shared<UIView>()), cardImageView_(std::make_shared<UIImageView>())
{
    // The tablet size is for the popover. On a phone, OverFullScreen keeps the screen below
    // visible through the half transparent background.
    if (Device::isTablet()) {
        setPreferredContentSize({576, 250});
    } else {
        setModalPresentationStyle(UIModalPresentationStyle::OverFullScreen);
        setModalTransitionStyle(UIModalTransitionStyle::CrossDissolve);
    }
}

void CVCInfoViewController::viewDidLoad()
{
    const auto title = styledLabel("whats_cvc"_tag, resvanaTitleBold(), Qt::white, 0);
    title->setAccessibilityTraits(TraitHeader);
    const auto description = styledLabel(translatedStringForTag(isCodeOnFront_ ? "cvc_help_2"_tag : "cvc_help_1"_tag),
                                         resvanaSubtitle(), Qt::white, 0);

    cvcMarker_->layer()->setBorderColor(resvanaYellowColor());
    cvcMarker_->layer()->setBorderWidth(3);
    cvcMarker_->layer()->setCornerRadius(6);
    // The image goes in before the marker, so the marker is drawn above it.
    addFillingSubview(*cardContainerView_, cardImageView_);
    cardContainerView_->addSubview(cvcMarker_);
    // The container holds only an image and a marker set by frame, so it needs a fixed size to
    // keep the marker in place.
    activate({cardContainerView_->width() == explainedCardSize.width(),
              cardContainerView_->height() == explainedCardSize.height()});

    if (Device::isTablet())
        arrangeForTablet(title, description);
    else
        arrangeForPhone(title, description);
}

void CVCInfoViewController::arrangeForPhone(const std::shared_ptr<UIView> &title,
                                            const std::shared_ptr<UIView> &description)
{
    // The leading :: is needed, because the new variable already hides the function of the same
    // name in its own initializer.
    const auto closeButton = ::closeButton(resvanaFontWithSize(20), Qt::white);
    closeButton->onTap(guarded(this, [this] { actionClose(); }));

    const auto panel = makeExplanationPanel();
    panel->layer()->setCornerRadius(8);
    panel->layer()->setShadowColor(Qt::black);
    panel->layer()->setShadowOffset({1, 1});
    panel->layer()->setShadowOpacity(0.9);
    panel->layer()->setShadowRadius(10);
    addFillingSubview(*panel, columnOf({rowOf({title, closeButton}), cardContainerView_, description}, 14),
                      {8, 14, 20, 14});

    view()->setBackgroundColor(colorWithHexColor(0, 0.5f));
    // Keeps a screen reader inside this screen, although the one below is still visible.
    view()->setAccessibilityViewIsModal(true);
    addConstrainedSubviews(*view(), {panel});
    activate({closeButton->width() == 44, closeButton->height() >= 44, panel->centerX() == view()->centerX(),
              panel->centerY() == view()->centerY()});
}

void CVCInfoViewController::arrangeForTablet(const std::shared_ptr<UIView> &title,
                                             const std::shared_ptr<UIView> &description)
{
    // There is no close button here, since a popover closes on a tap outside it. At the preferred
    // width of 576, the texts get 576 - 24 - 259 - 24 - 24 = 245 points.
    const auto panel = makeExplanationPanel();
    const auto content =
        rowOf({cardContainerView_, columnOf({title, description}, 12)}, 24, UIStackViewAlignment::Center);
    addFillingSubview(*panel, content, {0, 24, 0, 24});
    addFillingSubview(*view(), panel);
}

void CVCInfoViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("CVC Information View");
    // Done at each appearance and not at loading, so the animation starts over from the front of
    // the card.
    reset();
}

void CVCInfoViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // A code on the front needs no flip. Otherwise the reader gets a second to see the front, and
    // the subscription is stored so that actionClose can drop it.
    if (isCodeOnFront_)
        growMarker();
    else
        pendingFlip_ = Clock::after(1, [this] { flipCard(); });
}

void CVCInfoViewController::reset()
{
    cardImageView_->setImage(UIImage::named(isCodeOnFront_ ? "AmericanExpress" : "CreditCardFront"));
    // Zero width at the final position is the starting point for growMarker.
    cvcMarker_->setFrame(markerFrame(0));
    cvcMarker_->setHidden(true);
}

void CVCInfoViewController::flipCard()
{
    // The image is swapped inside the transition, so the back appears as the card turns. The
    // marker waits for the completion, as it would otherwise turn with the card.
    UIView::transition(
        cardContainerView_, 1, UIViewTransition::FlipFromLeft,
        [this] { cardImageView_->setImage(UIImage::named("CreditCardBack")); },
        guarded(this, [this](bool) { growMarker(); }));
}

void CVCInfoViewController::growMarker()
{
    // Shown before the animation starts, while its width is still zero.
    cvcMarker_->setHidden(false);
    UIView::animate(1, [this] { cvcMarker_->setFrame(markerFrame(45)); });
}

QRectF CVCInfoViewController::markerFrame(double width) const
{
    // Only the width varies, so the marker grows to the right from a fixed edge. At 45 wide it
    // ends at 247, within the 259 points of the card.
    return {202, isCodeOnFront_ ? 66.0 : 60.0, width, 28};
}

void CVCInfoViewController::actionClose()
{
    // Drops a flip that is still waiting, so it cannot start while the screen closes.
    pendingFlip_ = {};
    cardContainerView_->layer()->removeAllAnimations();
    cvcMarker_->layer()->removeAllAnimations();
    // A delegate takes over the dismissal completely; the screen then does not dismiss itself.
    if (delegate_)
        delegate_->cvcInfoViewControllerDidFinish(*this);
    else
        dismissViewController(true);
}

bool CVCInfoViewController::accessibilityPerformEscape()
{
    // The escape gesture takes the same path as the close button, and true reports it as handled.
    actionClose();
    return true;
}
