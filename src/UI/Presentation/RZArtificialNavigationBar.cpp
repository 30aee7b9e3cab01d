/*
 * Builds a navy bar with a back button, a centred title and a trailing button over a background
 * that fills it. The constructor does all the layout; screens then change the parts through the
 * accessors.
 */
#include "UI/Presentation/RZArtificialNavigationBar.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The bar starts 20 + 44 = 64 points high. The controls take the lower 44 and leave the upper 20
// to the status bar.
static constexpr double barHeight = 44, statusBarHeight = 20;

RZArtificialNavigationBar::RZArtificialNavigationBar()
    : UIView({0, 0, 320, statusBarHeight + barHeight}), backgroundView_(std::make_shared<UIView>(bounds())),
      leftButton_(backButton(resvanaFontWithSize(24), Qt::white)), rightButton_(std::make_shared<UIButton>()),
      titleLabel_(std::make_shared<UILabel>())
{
    backgroundView_->setAutoresizingMask(FlexibleSize);
    backgroundView_->setBackgroundColor(resvanaNavyBlueColor());
    // Added before the other parts, so it lies behind them.
    addSubview(backgroundView_);

    rightButton_->titleLabel()->setFont(resvanaSubtitle());
    rightButton_->setHidden(true);
    titleLabel_->setFont(resvanaTitleMedium());
    titleLabel_->setTextColor(Qt::white);
    titleLabel_->setTextAlignment(TextAlignment::Center);
    titleLabel_->setHidden(true);
    const std::vector<std::shared_ptr<UIView>> parts{leftButton_, titleLabel_, rightButton_};
    addConstrainedSubviews(*this, parts);
    // Parts hang from the bottom edge at a fixed height, so a taller bar only gains space above
    // them.
    for (const auto &part : parts)
        activate({part->bottom() == bottom(), part->height() == barHeight});
    // A hidden trailing button still takes part in the layout and limits the title. In a bar 320
    // wide it starts at 320 - 8 - 44 = 268 or earlier, so the title, centred at 160, gets at most
    // 2 × 108 = 216 points.
    activate({
        leftButton_->leading() == leading(),
        leftButton_->width() == barHeight,
        rightButton_->trailing() == trailing() - 8,
        rightButton_->width() >= barHeight,
        titleLabel_->centerX() == centerX(),
        titleLabel_->leading() >= leftButton_->trailing(),
        titleLabel_->trailing() <= rightButton_->leading(),
    });
}
