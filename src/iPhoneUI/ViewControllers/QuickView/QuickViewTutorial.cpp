/*
 * Shows a one-time lesson over the screen: a result lifted from a blurred backdrop, texts below it
 * and a fingertip acting out the press. The constructor builds all of it and starts a two-second
 * delay, before which taps outside are ignored. Closing is left to the owner's callback; the
 * destructor takes the backdrop away. The stored version decides whether the lesson is due.
 */
#include "iPhoneUI/ViewControllers/QuickView/QuickViewTutorial.h"

#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Presentation/PopoverBackdrop.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/QuickView/QuickViewBackdrop.h"

static const QString tutorialVersionKey = QStringLiteral("ios_uf_peek_tutorial");
static constexpr double sideMargin = 20, spaceAroundTexts = 8;

// Used both for measuring and for display, so that the space reserved matches the texts shown.
static std::shared_ptr<UIView> makeTexts()
{
    const auto texts = columnOf({centeredLabel("ios_quick_view_tutorial_title"_tag, resvanaHeading1Bold(), Qt::white),
                                 centeredLabel("ios_quick_view_tutorial_subtitle"_tag, resvanaSubtitle(), Qt::white)},
                                6);
    auto plate = withMargins(texts, {14, 16, 14, 16});
    plate->setBackgroundColor(colorWithHexColor(0, 0.55f));
    plate->layer()->setCornerRadius(12);
    return plate;
}

double QuickViewTutorial::spaceBelowResult(double screenWidth)
{
    // The width is binding and the height is not, so the texts wrap and take the height they need.
    // A screen 375 wide leaves them 335.
    const QSizeF texts = makeTexts()->systemLayoutSizeFitting(
        {screenWidth - 2 * sideMargin, 0}, UILayoutPriorityRequired, UILayoutPriorityFittingSizeLevel);
    return texts.height() + 2 * spaceAroundTexts;
}

bool QuickViewTutorial::didShowTutorialForCurrentVersion()
{
    const auto defaults = UserDefaults::standard();
    // Another app version makes the stored string differ, and the tutorial counts as not shown
    // again. The test flag forces the same result.
    return defaults->string(tutorialVersionKey) == appVersionWithDevice()
        && !defaults->boolean("testQuickViewTutorialHandler");
}

void QuickViewTutorial::markTutorialShown()
{
    UserDefaults::standard()->set(tutorialVersionKey, appVersionWithDevice());
}

QuickViewTutorial::QuickViewTutorial(UIView &screen, const UIView &result, std::function<void()> close)
    : backdrop_(QuickViewBackdrop::cover(screen, result)), close_(std::move(close)),
      closeDelay_(Clock::after(2, [this] { allowClosing(); }))
{
    // Recorded at the start, so the tutorial counts as shown even if the app quits before it is
    // closed.
    markTutorialShown();
    backdrop_->updateBlur(1, 0);
    backdrop_->setAccessibilityViewIsModal(true);
    addTexts();
    animateFingertip();

    const auto dismissal = std::make_shared<PopoverBackdrop>([this] {
        if (canClose_)
            close_();
    });
    dismissal->setClosesOnEscape(true);
    dismissal->setIsAccessibilityElement(false); // there is a close button
    dismissal->setFrame(backdrop_->bounds());
    // Added after the texts and the fingertip, so it lies above them and gets taps anywhere. The
    // close button is added later still and remains tappable.
    backdrop_->addSubview(dismissal);
}

QuickViewTutorial::~QuickViewTutorial()
{
    backdrop_->removeFromSuperview();
}

void QuickViewTutorial::addTexts()
{
    const auto texts = makeTexts();
    addConstrainedSubviews(*backdrop_, {texts});
    // These margins are the ones spaceBelowResult() counts, so both must change together.
    activate({texts->top() == backdrop_->top() + backdrop_->liftedFrame().bottom() + spaceAroundTexts,
              texts->leading() == backdrop_->leading() + sideMargin,
              texts->trailing() == backdrop_->trailing() - sideMargin});
}

// It slides onto the result, presses and lets go.
void QuickViewTutorial::animateFingertip()
{
    constexpr double radius = 20;
    const QPointF target = backdrop_->liftedFrame().center() + QPointF(0, 20);
    const auto fingertip = std::make_shared<UIView>(QRectF(0, 0, 2 * radius, 2 * radius));
    // It starts 50 points right of its target and 20 below. With the delay, the slide and the
    // release it is done after 0.7 seconds, before closing becomes possible.
    fingertip->setCenter(target + QPointF(50, 20));
    fingertip->setBackgroundColor(colorWithHexColor(0xffffff, 0.5f));
    CALayer &layer = *fingertip->layer();
    layer.setCornerRadius(radius);
    layer.setBorderColor(resvanaGrayColor03());
    layer.setBorderWidth(0.5);
    layer.setShadowRadius(4);
    layer.setShadowOpacity(0.2);
    layer.setShadowOffset({});
    backdrop_->addSubview(fingertip);
    UIView::animate(
        {.duration = 0.3, .delay = 0.2},
        [&] {
            fingertip->setCenter(target);
            // Shrinking to three quarters stands for pressing down; the completion restores the
            // size.
            fingertip->setTransform(QTransform::fromScale(0.75, 0.75));
        },
        [fingertip](bool) { UIView::animate(0.2, [&] { fingertip->setTransform({}); }); });
}

void QuickViewTutorial::allowClosing()
{
    // From here on, taps on the dismissal layer reach the callback too.
    canClose_ = true;
    const QRectF &result = backdrop_->liftedFrame();
    const auto button = closeButton(resvanaFontWithSize(16), Qt::white);
    // The button ends 21 points above the result: for a top of 300 it spans 224 to 279. For a top
    // of 60 it would start at -16, so it is held at 20.
    button->setFrame({result.right() - 55, std::max(result.top() - 76, 20.0), 55, 55});
    button->onTap(close_);
    backdrop_->addSubview(button);
}
