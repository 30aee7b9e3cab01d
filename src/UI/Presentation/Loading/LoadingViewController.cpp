/*
 * Builds the loading sheet's view once and then switches it between loading and idle through
 * setLoading(). A cover fills the screen and holds a centred white box with the animation, two
 * labels and the cancel button. While loading, a timer replaces the selling point every ten
 * seconds. A tap on the button and the Escape key both end in didTapCloseButton(), which only
 * tells the delegate; hiding the sheet is left to the delegate.
 */
#include "UI/Presentation/Loading/LoadingViewController.h"

#include "Core/Localization/SellingPoints.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/UIScreen.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Loading/ResvanaActivityView.h"

#include <QKeyEvent>
#include <QRandomGenerator>

// Blocks touches and key events for the views it covers.
class LoadingViewController::Cover : public UIView
{
public:
    explicit Cover(LoadingViewController &owner) : UIView(UIScreen::main().bounds()), owner_(owner) {}

    bool canBecomeFirstResponder() const override { return true; }
    // Reports every key as handled. Escape counts as cancelling only while the cancel button is
    // visible, so a sheet without one can't be left by key.
    bool keyPressed(const QKeyEvent &event) override
    {
        if (event.key() == Qt::Key_Escape && !owner_.cancelButton_->isHidden()) {
            HastyTaps::shared().screenLeftByKey();
            owner_.didTapCloseButton();
        }
        return true;
    }
    // Runs both when the cover enters a window and when it leaves one.
    void didMoveToWindow() override { HastyTaps::shared().loadingSheetChanged(); }

private:
    LoadingViewController &owner_;
};

static QString anySellingPoint()
{
    const QStringList lines = uniqueSellingPointStrings();
    // The upper limit is exclusive: with five lines the index runs from 0 to 4. The same line can
    // come up twice in a row.
    return lines[QRandomGenerator::global()->bounded(lines.size())];
}

static std::shared_ptr<UILabel> shrinkingLabel(const QColor &color)
{
    constexpr int lines = 3;
    auto label = centeredLabel({}, {}, color);
    label->setNumberOfLines(lines);
    label->setMinimumScaleFactor(0.6);
    return label;
}

void LoadingViewController::loadView()
{
    setView(std::make_shared<Cover>(*this));
}

void LoadingViewController::viewDidLoad()
{
    view()->setBackgroundColor(QColor(0, 0, 0, 128));
    view()->setAutoresizingMask(FlexibleSize);
    view()->setAccessibilityViewIsModal(true);

    resvanaActivityView_ = std::make_shared<ResvanaActivityView>();
    loadingLabel_ = shrinkingLabel(resvanaNavyBlueColor());
    uspLabel_ = shrinkingLabel(resvanaBrightBlueColor());
    cancelButton_ = std::make_shared<UIButton>(UIButtonType::System);
    cancelButton_->setTintColor(resvanaBrightBlueColor());
    cancelButton_->onTap([this] { didTapCloseButton(); });

    const auto box = std::make_shared<UIView>();
    box->setBackgroundColor(Qt::white);
    box->layer()->setCornerRadius(3);
    view()->addSubview(box);
    arrange(*box);
    applyAppearance();
}

// On a phone the box is 260 wide and high. The button takes up 44 + 4 at the bottom, so the column
// must fit between 20 and 212. It is centred at 120 while it is at most 184 high; a taller one
// moves up, until it fills the space at 192. The centring has a priority just below the default
// high one, so it gives way before the labels are compressed. The button's space stays reserved
// when it is hidden.
void LoadingViewController::arrange(UIView &box)
{
    constexpr double margin = 20, fingertip = 44;
    const double side = Device::isTablet() ? 300 : 260;
    const auto column = columnOf({resvanaActivityView_, loadingLabel_, uspLabel_}, 12, UIStackViewAlignment::Center);
    addConstrainedSubviews(box, {column, cancelButton_});
    box.setTranslatesAutoresizingMaskIntoConstraints(false);
    activate({
        box.centerX() == view()->centerX(),
        box.centerY() == view()->centerY(),
        box.width() == side,
        box.height() == side,
        column->leading() == box.leading() + margin,
        column->trailing() == box.trailing() - margin,
        column->top() >= box.top() + margin,
        column->bottom() <= cancelButton_->top(),
        (column->centerY() == box.centerY() - margin / 2).withPriority(UILayoutPriorityDefaultHigh - 1),
        cancelButton_->leading() == column->leading(),
        cancelButton_->trailing() == column->trailing(),
        cancelButton_->bottom() == box.bottom() - 4,
        cancelButton_->height() == fingertip,
    });
}

// The controller lives as long as the application, so the language may have changed.
void LoadingViewController::applyAppearance()
{
    const bool isTablet = Device::isTablet();
    loadingLabel_->setFont(isTablet ? resvanaHeading1Light() : resvanaTitleLight());
    uspLabel_->setFont(isTablet ? resvanaSystemSeventeen() : resvanaSystemFourteen());
    cancelButton_->titleLabel()->setFont(resvanaSubtitleMedium());
    showTranslation(*cancelButton_, "cancel");
}

void LoadingViewController::setLoading(bool loading, const QString &message, bool withUSPs, bool withCancelButton,
                                       Weak<LoadingViewDelegate> delegate)
{
    // Loads the view if needed, because the labels and the button used below are created in
    // viewDidLoad().
    view();
    // The flags say what is shown and isHidden() says the opposite, so "not equal" means unchanged
    // here.
    if (loading == loading_ && message == loadingLabel_->text() && withUSPs != uspLabel_->isHidden()
        && withCancelButton != cancelButton_->isHidden())
        return;
    loading_ = loading;
    delegate_ = std::move(delegate);
    // Ends the old timer in both cases: an idle sheet needs none, and a restarted one shows its
    // first selling point for the full ten seconds.
    uspTimer_ = {};
    uspLabel_->setHidden(!loading || !withUSPs);
    if (!loading) {
        resvanaActivityView_->stopAnimating();
        return;
    }
    applyAppearance();
    resvanaActivityView_->startAnimating();
    uspLabel_->setText(anySellingPoint());
    uspTimer_ = Clock::every(10, [this] { updateUSPMessage(); });
    cancelButton_->setHidden(!withCancelButton);
    loadingLabel_->setText(message);
}

// The text is exchanged while the label is invisible, between fading out and fading in. The
// completion holds the label itself rather than the controller, so it needs nothing else to be
// alive.
void LoadingViewController::updateUSPMessage()
{
    UIView::animate(
        0.3, [this] { uspLabel_->setAlpha(0); },
        [label = uspLabel_](bool) {
            label->setText(anySellingPoint());
            UIView::animate(0.5, [&] { label->setAlpha(1); });
        });
}

void LoadingViewController::didTapCloseButton()
{
    if (delegate_)
        delegate_->loadingViewCloseButtonPressed();
}
