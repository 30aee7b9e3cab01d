/*
 * Checks text entry and the views that make room for the keyboard: floating placeholders,
 * suggestions, the edit menu filter, the accessory toolbar, resizing and a one-field screen. Most
 * tests add views to a shared screen, open it and then type or change focus through the driver or
 * the field itself. Local delegates record what they are told, so order and number of calls can be
 * compared. Focus drives much of it: gaining it brings up the keyboard, and losing it accepts a
 * suggestion and restores the layout.
 */
#include "UI/Presentation/Forms/KeyboardAccessoryToolbar.h"
#include "UI/Presentation/Forms/KeyboardInset.h"
#include "UI/Presentation/Forms/KeyboardResizedView.h"
#include "UI/Presentation/Forms/RZFloatingPlaceholderTextFieldWithAutocomplete.h"
#include "UI/Presentation/Forms/RZSingleTextFieldViewController.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/TextInput/Keyboard/UIKeyboard.h"
#include "Platform/Views/UIApplication.h"
#include "Support/Driver.h"

#include <gtest/gtest.h>

#include <QKeyEvent>

namespace {

class TypingTests : public testing::Test
{
protected:
    const std::shared_ptr<UIView> screen = std::make_shared<UIView>(QRectF(0, 0, 375, 667));
    Driver driver;
};

class Cities : public Object, public RZFloatingPlaceholderTextFieldWithAutocompleteDelegate, public UITextFieldDelegate
{
public:
    QString floatingTextFieldSuggestionForText(RZFloatingPlaceholderTextFieldWithAutocomplete &,
                                               const QString &text) override
    {
        // Gives the first known name that starts with the text, or an empty string when none does.
        // Empty text is handled apart, because the pattern '^' alone would match every name and
        // suggest "New York".
        return text.isEmpty() ? QString() : known.filter(QRegularExpression('^' + text)).value(0);
    }
    // Keeps the text as it is when editing ends, which shows whether the suggestion was accepted
    // before the delegate was called.
    void textFieldDidEndEditing(UITextField &field) override { entered = field.text(); }
    const QStringList known = {"New York", "Banana Beach"};
    QString entered;
};

} // namespace

TEST_F(TypingTests, PlaceholderFloatsAboveText)
{
    const auto field = std::make_shared<RZFloatingPlaceholderTextFieldWithAutocomplete>(QRectF(10, 100, 300, 29));
    field->setPlaceholder("First name");
    screen->addSubview(field);
    driver.open(screen);
    EXPECT_EQ(field->floatingLabel()->alpha(), 0);
    // The leading colons are needed because the local variable hides the query function of the
    // same name.
    driver.find(::field("First name")).type("Ada");
    driver.settle();
    EXPECT_EQ(field->floatingLabel()->alpha(), 1);
    EXPECT_EQ(field->floatingLabel()->text(), "First name");
    // A bottom edge at or below zero means that the label lies wholly above the field's own area,
    // clear of the typed text.
    EXPECT_LE(field->floatingLabel()->frame().bottom(), 0);
    field->setText({});
    driver.settle();
    EXPECT_EQ(field->floatingLabel()->alpha(), 0);
}

TEST_F(TypingTests, ShowsSuggestionAndAcceptsItWhenEditingEnds)
{
    const auto cities = std::make_shared<Cities>();
    const auto field = std::make_shared<RZFloatingPlaceholderTextFieldWithAutocomplete>(QRectF(10, 100, 300, 29));
    field->setPlaceholder("City");
    field->setDelegate(cities);
    field->setAutocompleteEnabled(true);
    field->setAutocompleteDelegate(cities);
    screen->addSubview(field);
    driver.open(screen);
    const Control city = driver.find(::field("City"));
    city.type("Oslo");
    EXPECT_TRUE(field->autocompleteLabel()->isHidden());
    // Typing adds to what is there, so the field is emptied first; otherwise the text would become
    // "OsloNew" and match nothing.
    field->setText({});
    city.type("New");
    // The label holds only the part still to be typed: "New York" without "New" leaves " York",
    // with its space.
    EXPECT_EQ(field->autocompleteLabel()->text(), " York");
    EXPECT_FALSE(field->autocompleteLabel()->isHidden());
    driver.settle();
    // The remainder has to start after the typed letters, not at the field's left edge.
    EXPECT_GT(field->autocompleteLabel()->frame().left(), 20);
    // Losing focus completes the text before the delegate hears of it, so the delegate reads "New
    // York" and no suggestion is left over.
    field->resignFirstResponder();
    EXPECT_EQ(cities->entered, "New York");
    EXPECT_EQ(field->currentSuggestion(), QString());

    field->setText({});
    city.type("Ne");
    EXPECT_EQ(field->currentSuggestion(), "New York");
    // Text set in code replaces "Ne" while "New York" is still pending. The old suggestion must go
    // with it, or ending the edit would overwrite "Oslo".
    field->setText("Oslo");
    field->resignFirstResponder();
    EXPECT_EQ(cities->entered, "Oslo");

    field->setText({});
    city.type("Ba");
    EXPECT_EQ(field->autocompleteLabel()->text(), "nana Beach");
    // Turning the feature off also drops the pending suggestion, so ending the edit leaves "Ba"
    // instead of "Banana Beach".
    field->setAutocompleteEnabled(false);
    EXPECT_EQ(field->currentSuggestion(), QString());
    field->resignFirstResponder();
    EXPECT_EQ(cities->entered, "Ba");
}

TEST_F(TypingTests, FilterRemovesEditMenuActions)
{
    class NoPasting : public Object, public RZContextMenuFilterDelegate
    {
    public:
        // Refuses Cut alone, so that the check on Copy proves the filter leaves other actions as
        // they were.
        bool shouldAllowPerformingAction(UIEditAction action) override { return action != UIEditAction::Cut; }
    };
    const auto filter = std::make_shared<NoPasting>();
    const auto field = std::make_shared<RZFloatingPlaceholderTextFieldWithAutocomplete>(QRectF(10, 100, 300, 29));
    screen->addSubview(field);
    driver.open(screen);
    field->becomeFirstResponder();
    field->setText("Ada");
    // Cutting needs a focused field with selected text. Without this the later refusal could come
    // from the empty selection and not from the filter.
    field->setSelectedRange({0, 3});
    EXPECT_TRUE(field->canPerformAction(UIEditAction::Cut));
    field->setContextMenuFilterDelegate(filter);
    EXPECT_FALSE(field->canPerformAction(UIEditAction::Cut));
    EXPECT_TRUE(field->canPerformAction(UIEditAction::Copy));
}

TEST_F(TypingTests, KeyboardToolbarNavigatesOnlyToExistingFields)
{
    class Form : public Object, public KeyboardAccessoryToolbarDelegate
    {
    public:
        void didPressNextButton(UIBarButtonItem &) override { events << "next"; }
        void didPressPreviousButton(UIBarButtonItem &) override { events << "previous"; }
        void didPressDoneButton(UIBarButtonItem &) override { events << "done"; }
        QStringList events;
    };
    const auto form = std::make_shared<Form>();
    const auto bar = std::make_shared<KeyboardAccessoryToolbar>(QRectF(0, 100, 375, 44));
    screen->addSubview(bar);
    driver.open(screen);
    driver.tap("Done"); // no delegate yet
    bar->setToolBarDelegate(form);
    // With one direction still available, Previous stays visible and is merely disabled.
    bar->setPreviousEnabled(false);
    driver.tap("Next");
    driver.tap("Done");
    EXPECT_FALSE(driver.find("Previous").isEnabled());
    EXPECT_EQ(form->events, QStringList({"next", "done"}));
    const double end = driver.find("Done").frame().right();
    // Now neither direction is available: Previous disappears, and Done must keep the right edge
    // measured just before.
    bar->setNextEnabled(false);
    driver.settle();
    EXPECT_FALSE(driver.sees("Previous"));
    EXPECT_EQ(driver.find("Done").frame().right(), end);
}

TEST_F(TypingTests, ViewResizesToTopOfKeyboard)
{
    class Composer : public Object, public KeyboardResizedViewDelegate
    {
    public:
        void keyboardResizedViewAnimateKeyboardAppearance(KeyboardResizedView &, bool isShown) override
        {
            events.push_back(isShown);
        }
        std::vector<bool> events;
    };
    const auto composer = std::make_shared<Composer>();
    // Builds a view with its content and adds it to the screen at once, so it can also be used
    // while the keyboard is up.
    const auto make = [&](const QRectF &frame) {
        auto view = std::make_shared<KeyboardResizedView>(frame);
        view->setContentView(std::make_shared<UIView>());
        screen->addSubview(view);
        return view;
    };
    // The three frames cover the cases: one reaches from 60 to the bottom of the screen, one ends
    // at 50, well above the keyboard, and one starts at 640, behind it.
    const auto view = make({0, 60, 375, 607}), above = make({0, 0, 375, 50}), below = make({0, 640, 375, 27});
    view->setDelegate(composer);
    const auto field = std::make_shared<UITextField>(QRectF(0, 0, 100, 30));
    screen->addSubview(field);
    driver.open(screen);
    EXPECT_EQ(view->contentView()->frame(), view->bounds());

    field->becomeFirstResponder();
    driver.settle();
    const double keyboard = UIKeyboard::shared().frame().top();
    // The content's frame is in its parent's coordinates. The parent starts at 60, so the height
    // left is the keyboard's top minus 60.
    EXPECT_EQ(view->contentView()->frame(), QRectF(0, 0, 375, keyboard - 60));
    EXPECT_EQ(above->contentView()->frame(), above->bounds());
    // This view starts below the keyboard's top edge, and its content height must stop at 0
    // instead of going negative.
    EXPECT_EQ(below->contentView()->frame().height(), 0);
    // Added after the keyboard appeared, this view sees no appearance event and must still end up
    // with the same content frame as the first.
    const auto later = make({0, 60, 375, 607});
    driver.settle();
    EXPECT_EQ(later->contentView()->frame(), view->contentView()->frame());

    field->resignFirstResponder();
    driver.settle();
    EXPECT_EQ(view->contentView()->frame(), view->bounds());
    EXPECT_EQ(composer->events, (std::vector{true, false}));
}

TEST_F(TypingTests, SingleTextFieldScreenReportsTextOnDisappear)
{
    class Request : public UIViewController, public RZSingleTextFieldViewControllerDelegate
    {
    public:
        void singleTextFieldViewControllerTextDidChange(RZSingleTextFieldViewController &, const QString &text) override
        {
            events << text;
        }
        QStringList events;
    };
    const auto request = std::make_shared<Request>();
    const auto navigation = std::make_shared<UINavigationController>(std::make_shared<UIViewController>());
    navigation->pushViewController(request, false);
    driver.open(navigation);
    const auto name = std::make_shared<RZSingleTextFieldViewController>();
    name->setText("Ada");
    // The text set before the screen is shown cannot be read back yet; it has to be kept and put
    // in the field, as the check after the push shows.
    EXPECT_EQ(name->text(), QString());
    name->setDelegate(request);
    navigation->pushViewController(name, true);
    driver.settle();
    EXPECT_EQ(name->text(), "Ada");
    EXPECT_TRUE(driver.sees(field("Guest name")));
    // Nothing is tapped first, so the field must take focus by itself, with typing continuing
    // after "Ada".
    driver.type(" L");
    for (int press = 0; press < 2; ++press) // the second one while the screen is closing
        UIApplication::shared().sendKey(QKeyEvent(QEvent::KeyPress, Qt::Key_Return, Qt::NoModifier));
    driver.settle();
    // A second pop would have uncovered the root screen, and a second report would have added
    // another event; one of each is allowed.
    EXPECT_EQ(navigation->topViewController(), request);
    EXPECT_EQ(request->events, QStringList("Ada L"));
}

TEST_F(TypingTests, ContentReturnsWhenKeyboardHides)
{
    const auto scroll = std::make_shared<UIScrollView>(screen->bounds());
    // The field lies at 600 to 629 on a screen of 667, where the keyboard covers it. The content
    // is exactly as tall as the view, so only the keyboard's inset gives a reason to scroll.
    const auto field = std::make_shared<UITextField>(QRectF(10, 600, 300, 29));
    scroll->setContentSize({375, 667});
    scroll->addSubview(field);
    screen->addSubview(scroll);
    // Held in a local variable so that it lasts through both the showing and the hiding of the
    // keyboard.
    const Subscription inset = insetForKeyboard(*scroll);
    driver.open(screen);
    field->becomeFirstResponder();
    driver.settle();
    EXPECT_GT(scroll->contentOffset().y(), 0);
    field->resignFirstResponder();
    driver.settle();
    EXPECT_EQ(scroll->contentOffset().y(), 0);
}
