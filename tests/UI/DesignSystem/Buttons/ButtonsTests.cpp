/*
 * Exercises the app's buttons, the switch and a tracking gesture recogniser through simulated
 * touches. Controls are added to the fixture's window, touched with taps, drags or separate finger
 * phases, and then judged by handler calls, frames or rendered pixels. Where a touch has to be
 * seen halfway, the finger phases are sent one by one and need their closing phase before the next
 * check of the resting state.
 */
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/ControlsFixture.h"
#include "Platform/Controls/UIBarButtonItem.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "UI/DesignSystem/Buttons/P2GSpecialRequestKeyboardButton.h"
#include "UI/DesignSystem/Buttons/RZBlackButton.h"
#include "UI/DesignSystem/Buttons/RZCallToActionButton.h"
#include "UI/DesignSystem/Buttons/RZCircularButton.h"
#include "UI/DesignSystem/Buttons/RZFlatButton.h"
#include "UI/DesignSystem/Buttons/RZModalDismissButton.h"
#include "UI/DesignSystem/Buttons/RZRoundedRectButton.h"
#include "UI/DesignSystem/Buttons/RZStackedButtonsView.h"
#include "UI/DesignSystem/Controls/RZTrackingGestureRecogniser.h"
#include "UI/DesignSystem/Controls/SwitchControl.h"
#include "UI/DesignSystem/Icons/RZFavoritesIcon.h"
#include "UI/DesignSystem/ResvanaColors.h"

#include <QCoreApplication>

namespace {

using ButtonsTests = ControlsFixture;

UIImage square(double side)
{
    QImage image(int(side), int(side), QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::white);
    return image;
}

// Renders at scale 1, so a point in the view's coordinates is also the pixel's position. Tests
// choose points away from the title to get the plain background.
QColor colorAt(const UIView &view, const QPointF &point)
{
    return view.picture(1).pixelColor(point.toPoint());
}

} // namespace

TEST_F(ButtonsTests, ARoundedRectSwapsItsColoursWhilePressed)
{
    const auto button = add<RZRoundedRectButton>({0, 0, 100, 40}, Qt::white, Qt::blue);
    button->setTitle("Go");
    // Must have no effect: the colours passed to the constructor decide, so the pixel below is
    // blue and not red.
    button->setBackgroundColor(Qt::red);
    EXPECT_EQ(colorAt(*button, {10, 20}), QColor(Qt::blue));
    EXPECT_EQ(button->layer()->cornerRadius(), 3);
    finger(UITouchPhase::Began, {50, 20});
    EXPECT_EQ(colorAt(*button, {10, 20}), QColor(Qt::white));
    EXPECT_EQ(button->titleLabel()->textColor(), QColor(Qt::blue));
    finger(UITouchPhase::Ended, {50, 20});
    EXPECT_EQ(colorAt(*button, {10, 20}), QColor(Qt::blue));
}

TEST_F(ButtonsTests, OnlyTheNamedCornersAreRound)
{
    const auto button = add<RZBlackButton>({0, 0, 60, 40});
    button->setCornerRadius(12);
    button->setRoundedCorners(RZCornerTopLeft | RZCornerBottomRight);
    // A corner pixel is fully transparent only if rounding has cut it off.
    const auto isCut = [&](const QPointF &corner) { return colorAt(*button, corner).alpha() == 0; };
    EXPECT_TRUE(isCut({0, 0}));
    EXPECT_TRUE(isCut({59, 39}));
    EXPECT_FALSE(isCut({59, 0}));
    EXPECT_FALSE(isCut({0, 39}));
    // The rounding must follow the new size. The old corner at x = 59 now lies inside the button
    // and has to be filled, while the cut moves to x = 89.
    button->setFrame({0, 0, 90, 40});
    window->layoutIfNeeded();
    EXPECT_FALSE(isCut({59, 39}));
    EXPECT_TRUE(isCut({89, 39}));
}

TEST_F(ButtonsTests, AFlatButtonCentresItsIconAndTitle)
{
    const auto button = add<RZFlatButton>({0, 0, 200, 40});
    button->setIcon(square(20));
    button->setTitle("Change dates");
    window->layoutIfNeeded();
    const QRectF icon = button->iconImageView()->frame(), title = button->titleLabel()->frame();
    EXPECT_DOUBLE_EQ(title.left(), icon.right() + 6);
    // Equal space on both sides means that the icon and title are centred as one group.
    EXPECT_NEAR(icon.left(), 200 - title.right(), 1e-9);

    // With this direction the icon stands to the right of the title, as the last frame check
    // shows.
    button->setLayoutDirection(1);
    button->setTitle(QString("long ").repeated(40));
    window->layoutIfNeeded();
    // An overlong title is limited to 154 points. Of the 200, the icon takes 20 and the gap 6,
    // which leaves 20 for the sides.
    EXPECT_DOUBLE_EQ(button->titleLabel()->bounds().width(), 200 - 20 - 26);
    EXPECT_DOUBLE_EQ(button->iconImageView()->frame().left(), button->titleLabel()->frame().right() + 6);

    int taps = 0;
    button->onTap([&] { ++taps; });
    tap({100, 20});
    button->setEnabled(false);
    tap({100, 20});
    EXPECT_EQ(taps, 1);
}

TEST_F(ButtonsTests, RoundButtonReservesSpaceForTitle)
{
    const auto button = add<RZCircularButton>({0, 0, 100, 100}, 60);
    EXPECT_EQ(button->intrinsicContentSize(), QSizeF(60, 60));
    button->titleLabel()->setText("Getting around");
    button->titleLabel()->setNumberOfLines(2);
    // At the default width the title needs more height than at 140. In both cases the result
    // includes the circle's 60, so the height cannot fall to that value while there is a title.
    const double narrow = button->intrinsicContentSize().height();
    button->setTitleWidth(140);
    EXPECT_GT(narrow, button->intrinsicContentSize().height());
    EXPECT_GT(button->intrinsicContentSize().height(), 60);
}

TEST_F(ButtonsTests, DismissButtonNotifiesAsynchronouslyAndHasLabel)
{
    bool closed = false;
    const auto item = std::make_shared<RZModalDismissButton>([&] { closed = true; });
    EXPECT_EQ(item->view()->accessibilityLabel(), "Close");
    item->view()->accessibilityActivate();
    // The handler is queued and runs only when events are processed, so nothing has happened yet.
    EXPECT_FALSE(closed);
    QCoreApplication::processEvents();
    EXPECT_TRUE(closed);
    // This button has no handler, and the temporary pointer to it is released before the queued
    // call runs. Neither may cause a failure.
    std::make_shared<RZModalDismissButton>()->view()->accessibilityActivate();
    QCoreApplication::processEvents();
}

TEST_F(ButtonsTests, HeartTakesTouchesAroundItExceptThoseOfNextBarButton)
{
    for (const bool readsRightToLeft : {false, true}) {
        application.readsRightToLeft = readsRightToLeft;
        QString tapped;
        const auto share = [&] { tapped += "share "; };
        const auto heart = RZFavoritesIcon::barButtonItemForStatus(false, [&] { tapped += "save "; });
        const auto screen = std::make_shared<UIViewController>();
        // The first item sits at the outer end of the bar, so the share button is the neighbour on
        // the heart's trailing side.
        navigationItem(*screen).setRightBarButtonItems(
            {std::make_shared<UIBarButtonItem>(UIBarButtonSystemItem::Action, share), heart});
        driver.open(std::make_shared<UINavigationController>(screen));
        const QRectF picture = heart->view()->convertRectTo(heart->view()->bounds(), nullptr);
        const double towardsEnd = readsRightToLeft ? -1 : 1;
        // The sign picks the edge and the number the distance from it. With -8 the tap lands 8
        // points outside the leading edge, where nothing competes, and saves. On the trailing side
        // 2 points still belong to the heart, but 6 go to the share button. The factor mirrors all
        // this for right-to-left reading.
        for (const double beside : {-8, 2, 6})
            tap(picture.center() + QPointF(towardsEnd * (std::copysign(picture.width() / 2, beside) + beside), 0));
        EXPECT_EQ(tapped, "save save share ");
    }
}

TEST_F(ButtonsTests, StackedButtonsRunTheirCurrentModel)
{
    QString done;
    const auto act = [&](const char *what) { return [&done, what] { done += what; }; };
    // The second model has no action, so the first tap on its button must do nothing.
    const auto stack =
        add<RZStackedButtonsView>({0, 0, 300, 118.5}, std::vector<RZStackedButtonModel>{{"Map", act("m")}, {"Share"}});
    tap({150, 30});
    tap({150, 90});
    stack->updateModel({"Call", act("c")}, 1);
    // Only indexes 0 and 1 exist. An index past the end is ignored.
    stack->updateModel({"Nothing", act("x")}, 2);
    tap({150, 90});
    EXPECT_EQ(done, "mc");
}

TEST_F(ButtonsTests, SwitchCallsHandlerOncePerChange)
{
    const auto control = add<SwitchControl>({20, 20, 89, 27});
    std::vector<bool> events;
    // Set before the handler is installed, so this is not among the events.
    control->setOn(false);
    control->setValueChangedHandler([&](SwitchControl &changed) { events.push_back(changed.isOn()); });
    // A change made in code calls the handler just as a touch does. The tap then switches off, and
    // the drag to the right switches on again.
    control->setOn(true);
    tap({40, 33});
    drag({{40, 33}, {70, 33}, {100, 33}});
    drag({{100, 33}, {300, 33}}); // back where it was
    EXPECT_EQ(events, (std::vector{true, false, true}));
    control->setEnabled(false);
    tap({40, 33});
    EXPECT_TRUE(control->isOn());
}

TEST_F(ButtonsTests, TrackingRecognizerDoesNotBlockOthers)
{
    const auto button = add<UIButton>({0, 0, 100, 100}, UIButtonType::Custom);
    int taps = 0;
    button->onTap([&] { ++taps; });
    std::vector<UIGestureState> phases;
    const auto tracking = std::make_shared<RZTrackingGestureRecogniser>();
    tracking->addAction([&] { phases.push_back(tracking->state()); });
    // The recogniser sits on the window and sees the same touch as the button. It has to report
    // all its phases without cancelling the button's tap.
    window->addGestureRecognizer(tracking);
    finger(UITouchPhase::Began, {50, 50});
    finger(UITouchPhase::Moved, {55, 50});
    finger(UITouchPhase::Ended, {55, 50});
    EXPECT_EQ(taps, 1);
    EXPECT_EQ(phases, (std::vector{UIGestureState::Began, UIGestureState::Changed, UIGestureState::Ended}));
    // The recogniser's action refers to local variables of this test, so it must be off the window
    // before they go out of scope.
    window->removeGestureRecognizer(tracking.get());
}

TEST_F(ButtonsTests, NamedImagesExist)
{
    // Images are looked up by name at run time, so a missing one gives a null image and no build
    // error.
    for (const char *name : {"CallToActionBackground", "CallToActionBackgroundLight", "ButtonBorderStyleRounded",
                             "orangeCloseIcon", "orangeCloseIconPressed"})
        EXPECT_FALSE(UIImage::named(name).isNull()) << name;
    const auto button = add<RZCallToActionButton>({0, 0, 200, 60});
    EXPECT_EQ(colorAt(*button, {100, 3}), QColor(0x08, 0x96, 0xff));
}

TEST_F(ButtonsTests, RequestButtonFollowsItsStyleAndState)
{
    using Button = P2GSpecialRequestKeyboardButton;
    const auto button = add<Button>({0, 0, 200, 60}, Button::Style::Green);
    // With an empty title the subtitle stands alone, without a leading line break.
    button->setTitleAndSubtitle({}, "At no charge");
    EXPECT_EQ(button->attributedTitle().string(), "At no charge");
    button->setTitleAndSubtitle("Accept", "At no charge");
    EXPECT_EQ(button->attributedTitle().string(), "Accept\nAt no charge");
    EXPECT_EQ(colorAt(*button, {10, 30}), resvanaGreenColor());
    EXPECT_EQ(button->titleLabel()->textColor(), QColor(Qt::white));
    finger(UITouchPhase::Began, {50, 20});
    EXPECT_EQ(colorAt(*button, {10, 30}), resvanaGreenColor01());
    EXPECT_EQ(button->titleLabel()->textColor(), resvanaGreenColor04());
    finger(UITouchPhase::Ended, {50, 20});
    button->setEnabled(false);
    EXPECT_EQ(colorAt(*button, {10, 30}), resvanaGreenColor03());
    // The style changes while the button is disabled. The colour must update at once, and the
    // disabled colour depends on the style: a green shade before, grey now.
    button->setStyle(Button::Style::Blue);
    EXPECT_EQ(colorAt(*button, {10, 30}), resvanaGrayColor());
}
