/*
 * Builds a gradient strip with an icon and a translated message, and moves it in and out at the
 * top of its parent. The constructor leaves it in place at the top, so an owner that wants it
 * hidden at first calls show(false, false).
 */
#include "UI/Presentation/Overlays/NoInternetView.h"

#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Overlays/IconAndText.h"
#include "UI/ViewUtilities/LayerEffects.h"

NoInternetView::NoInternetView(double width) : UIView({0, 0, width, usualHeight})
{
    setAutoresizingMask(FlexibleWidth);
    setBackgroundGradient(*this, {colorWithHexColor(0x152d59), colorWithHexColor(0x172340)});

    const auto label = std::make_shared<UILabel>();
    showTranslation(*label, "no_internet");
    label->setFont(resvanaBodyBold());
    label->setMinimumScaleFactor(0.6);
    label->setTextColor(Qt::white);
    label->setShadowColor(Qt::black);
    label->setShadowOffset({0, 1});
    centerIconAndText(*this, "NoInternetLightning", label, 5);
}

void NoInternetView::show(bool shows, bool animated, const std::function<void()> &withAnimations,
                          std::function<void(bool finished)> completion)
{
    // Without animation the same block runs with a duration of 0, so both cases end in the same
    // state.
    UIView::animate(
        animated ? 0.5 : 0,
        [&] {
            if (withAnimations)
                withAnimations();
            QRectF frame = this->frame();
            // Hidden means one full height above the parent's top edge, at -30 for the usual
            // height.
            frame.moveTop(shows ? 0 : -frame.height());
            setFrame(frame);
            setAlpha(shows ? 1 : 0);
        },
        std::move(completion));
}
