/*
 * Shows a captcha picture with a field for its answer, and passes what the user does to its
 * delegate. Each challenge starts with all controls disabled, and the arrival of the picture
 * enables the answer field. Typing then enables the submit button. Submitting or asking for
 * another picture disables everything again until the delegate calls show with the next challenge.
 * The delegate is held weakly, and once it is gone the screen closes itself.
 */
#include "UI/Reserving/Captcha/CaptchaViewController.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Containers/ControllerItem.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"
#include "UI/Presentation/Forms/KeyboardResizedView.h"
#include "UI/Presentation/Forms/PaddedTextField.h"
#include "UI/Presentation/NavigationSteps.h"

// So that an image that never arrives can be replaced.
static constexpr double secondsUntilRefresh = 5;

static void outline(UIView &view)
{
    view.setBackgroundColor(Qt::white);
    view.layer()->setBorderWidth(1);
    view.layer()->setBorderColor(QColor::fromRgbF(0.8f, 0.8f, 0.8f));
}

CaptchaViewController::CaptchaViewController(Weak<CaptchaViewControllerDelegate> delegate)
    : delegate_(std::move(delegate)), descriptionLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0)),
      inputLabel_(styledLabel(resvanaTitleBold(), resvanaBrightBlueColor())),
      captchaImageView_(std::make_shared<URLImageView>()), answerField_(std::make_shared<PaddedTextField>()),
      submitButton_(std::make_shared<RZCallToActionButton>()),
      refreshButton_(buttonWithCustomFont(resvanaFontWithSize(30), IconGlyph::refresh, resvanaBrightBlueColor()))
{
    setEdgesForExtendedLayout({});
    navigationItem(*this).setLeftBarButtonItem(
        cancelBarButton(guarded(this, [this] { accessibilityPerformEscape(); })));
    captchaImageView_->setContentMode(UIViewContentMode::ScaleAspectFit);
    captchaImageView_->setCornerRadius(0);
    captchaImageView_->setUrlImageCompletionBlock(guarded(this, [this](const Error &error) { imageDidLoad(error); }));
    refreshButton_->setTitleColor(Qt::gray, StateDisabled);
    setAccessibilityText(*refreshButton_, "captcha_another_picture");
    refreshButton_->onTap(guarded(this, [this] { refreshTapped(); }));
    answerField_->setPadding({0, 12, 0, 12});
    // An empty answer can't be submitted; deleting the last character disables the button again.
    answerField_->on(EditingChanged,
                     guarded(this, [this] { submitButton_->setEnabled(!answerField_->text().isEmpty()); }));
    answerField_->on(EditingDidEndOnExit, guarded(this, [this] { submitTapped(); }));
    submitButton_->onTap(guarded(this, [this] { submitTapped(); }));
}

void CaptchaViewController::loadView()
{
    const auto scrollView = std::make_shared<UIScrollView>();
    const auto content = makeContentView();
    addFillingSubview(*scrollView, content, {20, 15, 20, 15});
    // The 30 are the left and right margins of 15 each. Tying the width to the scroll view makes
    // long texts wrap, so that the content scrolls only vertically.
    activate({content->width() == scrollView->width() - 30});
    const auto aboveKeyboard = std::make_shared<KeyboardResizedView>();
    aboveKeyboard->setBackgroundColor(resvanaGrayColor05());
    aboveKeyboard->setContentView(scrollView);
    setView(aboveKeyboard);
}

// Its question may have been settled below another screen. At the first appearance the manager's dismissal is waiting
// already, and a second one would close the screen below too.
void CaptchaViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // The exchange yields false at the first appearance and true at each later one, such as when a
    // screen above has closed.
    if (std::exchange(hasAppeared_, true) && !delegate_)
        popOrDismiss(*this);
}

std::shared_ptr<UIView> CaptchaViewController::makeContentView() const
{
    outline(*captchaImageView_);
    outline(*refreshButton_);
    outline(*answerField_);
    // The spacing of -1 lets the borders of the picture and the button overlap, so that a single
    // line shows between them.
    auto content = columnOf({descriptionLabel_, rowOf({captchaImageView_, refreshButton_}, -1),
                             columnOf({inputLabel_, answerField_}, 6), submitButton_},
                            16);
    activate({captchaImageView_->height() == 96, refreshButton_->width() == 56, answerField_->height() == 44,
              submitButton_->height() == 44});
    return content;
}

void CaptchaViewController::show(const CaptchaChallenge &challenge)
{
    setTitle(challenge.title);
    descriptionLabel_->setText(challenge.description);
    inputLabel_->setText(challenge.answerCaption);
    answerField_->setPlaceholder(challenge.placeholder);
    answerField_->setAccessibilityLabel(challenge.answerCaption);
    submitButton_->setTitle(challenge.buttonTitle);

    // Has to come before the timer is set, since it drops the timer, and before the new picture is
    // set, since it removes the picture.
    disableControls();
    // The button is enabled by this timer or by the loaded picture, whichever comes first.
    enablesRefresh_ = Clock::after(secondsUntilRefresh, [this] { refreshButton_->setEnabled(true); });
    captchaImageView_->setPhoto(std::make_shared<URLImage>(challenge.imageUrl));
    captchaImageView_->forceLoadImage();
}

void CaptchaViewController::disableControls()
{
    // A timer left from the previous challenge would enable the refresh button while the next one
    // is still being fetched.
    enablesRefresh_ = {};
    answerField_->setEnabled(false);
    submitButton_->setEnabled(false);
    refreshButton_->setEnabled(false);
    captchaImageView_->stopLoading();
    captchaImageView_->unsetImage();
    captchaImageView_->showLoading();
}

void CaptchaViewController::imageDidLoad(const Error &error)
{
    if (error) {
        // The controls are left as they are: the delegate either fetches a new challenge, which
        // comes back through show, or ends the captcha.
        if (delegate_)
            delegate_->captchaLoadFailed();
        return;
    }
    // The previous answer is kept until the new picture is there. The submit button stays disabled
    // until something is typed.
    answerField_->setText({});
    answerField_->setEnabled(true);
    refreshButton_->setEnabled(true);
}

void CaptchaViewController::submitTapped()
{
    // The Return key also leads here, whatever the state of the button, so an empty or already
    // submitted answer is stopped at this point.
    if (!submitButton_->isEnabled() || !delegate_)
        return;
    disableControls();
    // disableControls doesn't clear the field, so the answer can still be read here.
    delegate_->captchaAnswerSubmitted(answerField_->text());
}

void CaptchaViewController::refreshTapped()
{
    disableControls();
    if (delegate_)
        delegate_->captchaReplacementRequested();
}

bool CaptchaViewController::accessibilityPerformEscape()
{
    // The delegate dismisses the screen as part of cancelling. Without a delegate nobody else
    // would, so the screen closes itself.
    if (delegate_)
        delegate_->captchaCancelled();
    else
        popOrDismiss(*this);
    return true;
}

void CaptchaViewController::cancelled()
{
    // Reports that the screen is going away, where accessibilityPerformEscape asks for it to be
    // closed. The manager then drops the screen and doesn't dismiss it a second time.
    if (delegate_)
        delegate_->captchaWillClose();
}
