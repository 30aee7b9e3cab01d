/*
 * Builds the frame that the sign-in screens fill in. When its view loads, the class lays a
 * scrolling column between the bars and above the keyboard, then hands the column to
 * configureViews and has localize set the texts. One flag, fixed at construction, selects the
 * picture look or the plain look, and the colours, rotation and navigation bar all follow it. The
 * navigation bar is shared with other screens, so it is changed on appearing and given back on
 * disappearing. The remaining helpers make labels, fields, spacers and sheets in the common style.
 */
#include "iPhoneUI/ViewControllers/SignIn/SignInScreen.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZOndrevoTracking.h"
#include "Platform/Containers/Navigation/UINavigationBar.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Layout/UILayoutGuide.h"
#include "Platform/Layout/UILayoutSupport.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Buttons/RUIButtonTraits.h"
#include "UI/DesignSystem/Icons/Wordmark.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"
#include "UI/Presentation/Forms/KeyboardResizedView.h"
#include "UI/Presentation/Forms/PaddedTextField.h"
#include "UI/Presentation/Loading/RZLoadingSheet.h"
#include "UI/Presentation/NavigationBarStyle.h"
#include "UI/ViewUtilities/ScreenTraits.h"
#include "UI/ViewUtilities/ViewTree.h"

// The shade keeps text readable over the picture. It goes from 0.4 at the top to 0.75 at the
// bottom; at 65% of the height it is 0.65 when dimmed, but only 0.2 otherwise, which leaves a
// bright band there.
static std::shared_ptr<UIView> makeBackground(const QRectF &bounds, bool isDimmed)
{
    const auto picture = std::make_shared<UIImageView>(UIImage::named("SignInBackground"));
    picture->setFrame(bounds);
    picture->setAutoresizingMask(FlexibleSize);
    picture->setBackgroundColor(resvanaNavyBlueColor());
    picture->setContentMode(UIViewContentMode::ScaleAspectFill);
    picture->setClipsToBounds(true);
    picture->setIsAccessibilityElement(false);
    const auto shade = std::make_shared<RZGradientView>();
    shade->setLocationsAndAlphas({{0, 0.4}, {0.65, isDimmed ? 0.65 : 0.2}, {1, 0.75}});
    addFillingSubview(*picture, shade);
    return picture;
}

// The experiment is read once, so a screen can't change its look halfway through its life. The
// width of 415 is also the one from which viewDidLoad derives the column's greatest width.
SignInScreen::SignInScreen() : inspiring_(RZOndrevoTracking::inspirationalLoginScreenExperimentEnabled())
{
    setPreferredContentSize({415, 600});
    // The scroll view already sits between the layout guides; automatic insets would make room for
    // the bars a second time.
    setAutomaticallyAdjustsScrollViewInsets(false);
}

void SignInScreen::viewDidLoad()
{
    navigationItem(*this).setTitleView(makeWordmark());
    // UIKit shows a screen's back item while the next screen is on top, so this one affects the
    // screens pushed from here.
    navigationItem(*this).setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QStringLiteral("")));
    view()->setBackgroundColor(resvanaGrayColor05());
    // Added before the scrolling area, so that the picture lies behind it.
    if (inspiring_)
        view()->addSubview(makeBackground(view()->bounds(), dimsPicture()));

    const auto column = columnOf({}, 12);
    const auto scroll = std::make_shared<UIScrollView>();
    const auto visibleArea = std::make_shared<KeyboardResizedView>();
    const auto visibleSize = std::make_shared<UIView>();
    scroll->setDelaysContentTouches(false);
    visibleArea->setContentView(visibleSize);
    addFillingSubview(*visibleSize, scroll);
    addConstrainedSubviews(*view(), {visibleArea});
    addConstrainedSubviews(*scroll, {column});
    constexpr double margin = 24, widest = 415 - 2 * margin;
    // The column wants the visible width less both margins, but never more than 367 (415 - 48). At
    // a width of 320 it gets 272; at 768 it would want 720 and stops at 367. That wish is one step
    // below required, so it can give way to the limit. The minimum height leaves spare room for
    // spacers when there is little content; taller content scrolls.
    activate({
        visibleArea->top() == topLayoutGuide()->bottom(),
        visibleArea->bottom() == bottomLayoutGuide()->top(),
        visibleArea->leading() == view()->leading(),
        visibleArea->trailing() == view()->trailing(),
        column->top() == scroll->top() + margin,
        column->bottom() == scroll->bottom() - margin,
        column->height() >= visibleSize->height() - 2 * margin,
        column->centerX() == visibleSize->centerX(),
        column->width() <= widest,
        (column->width() == visibleSize->width() - 2 * margin).withPriority(UILayoutPriorityRequired - 1),
    });

    // The action captures a plain pointer, because a shared one would make the recognizer own
    // itself. Taps that land in a control leave the keyboard alone.
    const auto backgroundTap = std::make_shared<UITapGestureRecognizer>();
    backgroundTap->addAction([this, tap = backgroundTap.get()] {
        if (!superviewOfClass<UIControl>(view()->hitTest(tap->locationIn(view().get()))))
            view()->endEditing();
    });
    // Without this, a recognized tap would cancel the touch for the buttons and fields below it.
    backgroundTap->setCancelsTouchesInView(false);
    scroll->addGestureRecognizer(backgroundTap);

    // The order matters: localize sets texts on views that configureViews has to create first.
    configureViews(*column);
    localize();
}

void SignInScreen::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    if (const UINavigationController *navigation = navigationController(*this); navigation && inspiring_) {
        setShadowEnabled(*navigation->navigationBar(), false);
        navigation->navigationBar()->setTranslucent(true);
    }
}

void SignInScreen::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    view()->endEditing();
    // Between two sign-in screens the bar keeps its look. It gets the standard style back only
    // when the top screen is of another kind.
    const UINavigationController *navigation = navigationController(*this);
    if (navigation && !dynamic_cast<SignInScreen *>(navigation->topViewController().get()))
        setResvanaStyle(*navigation->navigationBar());
}

unsigned SignInScreen::supportedInterfaceOrientations() const
{
    return inspiring_ ? UIInterfaceOrientationMaskPortrait : UIInterfaceOrientationMaskAll;
}

QColor SignInScreen::textColor() const
{
    return inspiring_ ? QColor(Qt::white) : resvanaGrayColor01();
}

QColor SignInScreen::secondaryTextColor() const
{
    return inspiring_ ? QColor(Qt::white) : resvanaGrayColor();
}

QColor SignInScreen::linkColor() const
{
    return inspiring_ ? QColor(Qt::white) : resvanaBrightBlueColor();
}

std::shared_ptr<UILabel> SignInScreen::makeTitleLabel() const
{
    const auto label = makeLabel(resvanaUberSize(), textColor());
    label->setAccessibilityTraits(TraitHeader);
    return label;
}

std::shared_ptr<UILabel> SignInScreen::makeLabel(const UIFont &font, const QColor &color)
{
    const auto label = styledLabel(font, color, 0);
    label->setTextAlignment(TextAlignment::Center);
    return label;
}

std::shared_ptr<PaddedTextField> SignInScreen::makeField()
{
    const auto field = std::make_shared<PaddedTextField>();
    field->setPadding({0, 14, 0, 14});
    field->setFont(resvanaBubble());
    field->setBackgroundColor(Qt::white);
    field->layer()->setCornerRadius(RUIButtonTraits::buttonCornerRadius);
    field->setAutocapitalizationType(UITextAutocapitalizationType::None);
    field->setAutocorrectionType(UITextAutocorrectionType::No);
    activate({field->height() == (iPhone5ScreenOrLarger() ? 50 : 44)});
    return field;
}

std::shared_ptr<PaddedTextField> SignInScreen::makePasswordField()
{
    const auto field = makeField();
    field->setSecureTextEntry(true);
    field->setReturnKeyType(UIReturnKeyType::Go);
    return field;
}

// Uses the field's current font, so set the font first, as makeField does. The grey suits both
// looks, because the field is white in both.
void SignInScreen::setPlaceholder(PaddedTextField &field, const QString &text)
{
    field.setAttributedPlaceholder({text, {.font = field.font(), .color = resvanaGrayColor()}});
}

std::shared_ptr<UIBarButtonItem> SignInScreen::makeCloseItem(std::function<void()> action)
{
    const auto button = closeButton(resvanaFontWithSize(22), Qt::white);
    button->setFrame({0, 0, 44, 44});
    button->onTap(std::move(action));
    return std::make_shared<UIBarButtonItem>(button);
}

// True only if the navigation controller stands alone, was presented, and has a sign-in screen at
// its root. A sign-in screen pushed onto another presented flow gives false.
bool SignInScreen::isInPresentedSignIn() const
{
    const UINavigationController *navigation = navigationController(*this);
    return navigation && !navigation->parentViewController() && navigation->presentingViewController()
        && dynamic_cast<SignInScreen *>(navigation->viewControllers().front().get());
}

// The wish for no height is so weak that almost any other constraint beats it. The spacer
// therefore collapses unless the column's minimum height leaves room to fill.
std::shared_ptr<UIView> SignInScreen::makeSpacer()
{
    const auto spacer = std::make_shared<UIView>();
    activate({(spacer->height() == 0).withPriority(2)});
    return spacer;
}

std::shared_ptr<RZLoadingSheet> SignInScreen::showLoadingSheet(const QString &message,
                                                               std::function<void()> cancelCallback)
{
    const auto sheet =
        std::make_shared<RZLoadingSheet>(message.isEmpty() ? translatedStringForTag("logging_in") : message);
    if (cancelCallback)
        sheet->setCancelCallback(std::move(cancelCallback));
    sheet->show();
    return sheet;
}
