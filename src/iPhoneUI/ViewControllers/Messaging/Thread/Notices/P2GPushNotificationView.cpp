/*
 * Shows a title and up to three lines of subtitle in a sliding notice that a screen reader treats
 * as one button. The texts are set and announced in a closure that the base class runs when the
 * notice may change. The completion runs after the slide out, unless another animation replaces
 * this one first.
 */
#include "iPhoneUI/ViewControllers/Messaging/Thread/Notices/P2GPushNotificationView.h"

#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIAccessibility.h"
#include "Platform/Views/UIApplication.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

P2GPushNotificationView::P2GPushNotificationView()
    : SlidingNotice(64), titleLabel_(styledLabel(resvanaBodyBold(), Qt::white)),
      subTitleLabel_(styledLabel(resvanaBodyLight(), Qt::white, 3))
{
    QColor background = resvanaNavyBlueColor();
    background.setAlphaF(0.95f);
    setBackgroundColor(background);
    setAccessibilityTraits(TraitButton);
    // Read once, here: the padding doesn't follow a later change of the status bar's height.
    const double statusBar = UIApplication::shared().statusBarFrame().height();
    addFillingSubview(*this, columnOf({titleLabel_, subTitleLabel_}, 2), {statusBar + 4, 16, 8, 16});
}

void P2GPushNotificationView::animateInAndOutWithTitle(const QString &title, const QString &subtitle,
                                                       std::function<void()> completion)
{
    constexpr double readingTime = 3;
    const auto show = [=, this] {
        titleLabel_->setText(title);
        subTitleLabel_->setText(subtitle);
        setAccessibilityLabel(title + '\n' + subtitle);
        announceToAccessibility(accessibilityLabel());
    };
    animateInAndOut(show, readingTime, std::move(completion));
}
