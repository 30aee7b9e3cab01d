#include "Platform/Controls/UIToolbar.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/TextInput/Editing/UIMenuController.h"
#include "Platform/TextInput/Editing/UIPasteboard.h"
#include "Platform/TextInput/Keyboard/UIInputViewController.h"
#include "Platform/TextInput/Keyboard/UIKeyboardNotifications.h"
#include "Platform/TextInput/TextInputFixture.h"
#include "Platform/TextInput/UITextField.h"

namespace {

class UIKeyboardTests : public TextInputFixture
{
protected:
    UIKeyboardTests()
    {
        for (const QString &name : {UIKeyboardWillShowNotification, UIKeyboardDidShowNotification,
                                    UIKeyboardWillHideNotification, UIKeyboardDidHideNotification}) {
            watching.push_back(NotificationCenter::observe(name, [this](const Notification &notice) {
                const QRectF frame = notice.info.value(UIKeyboardFrameEndUserInfoKey).toRectF();
                notices << QStringLiteral("%1 %2").arg(notice.name.mid(10).chopped(12)).arg(frame.top());
                last = notice.info;
            }));
        }
    }
    QStringList events() { return std::exchange(notices, {}); }
    std::shared_ptr<UITextField> writeIn(UIKeyboardType type)
    {
        auto field = add<UITextField>({20, 100, 300, 30});
        field->setKeyboardType(type);
        field->becomeFirstResponder();
        Clock::advance(1);
        return field;
    }

    std::vector<Subscription> watching;
    QStringList notices;
    QVariantMap last;
};

class Stickers : public UIInputViewController
{
public:
    void viewDidAppear(bool) override { ++appearances; }
    void viewDidDisappear(bool) override { --appearances; }
    int appearances = 0;
};

class FieldWithStickers : public UITextField
{
public:
    std::shared_ptr<UIViewController> inputViewController() const override { return stickers; }
    std::shared_ptr<Stickers> stickers = std::make_shared<Stickers>();
};

// A screen with an accessory bar that stays visible while its field isn't being edited.
class Thread : public UIViewController
{
public:
    Thread()
    {
        bar->setTranslatesAutoresizingMaskIntoConstraints(false);
        field->setTranslatesAutoresizingMaskIntoConstraints(false);
        bar->addSubview(field);
        activate({
            field->leading() == bar->leading() + 10,
            field->trailing() == bar->trailing() - 10,
            field->top() == bar->top() + 5,
            field->bottom() == bar->bottom() - 5,
            height = field->height() == 34,
        });
    }
    bool canBecomeFirstResponder() const override { return true; }
    std::shared_ptr<UIView> inputAccessoryView() const override { return bar; }

    std::shared_ptr<UIView> bar = std::make_shared<UIView>();
    std::shared_ptr<UITextField> field = std::make_shared<UITextField>();
    std::shared_ptr<NSLayoutConstraint> height;
};

} // namespace

TEST_F(UIKeyboardTests, PostsNotificationsBeforeAnimating)
{
    const auto field = add<UITextField>({20, 100, 300, 30}), next = add<UITextField>({20, 200, 300, 30});
    const auto toolbar = std::make_shared<UIToolbar>(QRectF(0, 0, 100, 44));
    next->setInputAccessoryView(toolbar);
    field->becomeFirstResponder();
    EXPECT_EQ(events(), QStringList({"WillShow 451"}));
    EXPECT_EQ(last.value(UIKeyboardFrameBeginUserInfoKey).toRectF(), QRectF(0, 667, 375, 216));
    EXPECT_GT(keyboardAnimation(last).duration, 0);
    Clock::advance(1);
    EXPECT_EQ(events(), QStringList({"DidShow 451"}));

    next->becomeFirstResponder(); // no hide notification in between
    Clock::advance(1);
    EXPECT_EQ(events(), QStringList({"WillShow 407", "DidShow 407"}));
    EXPECT_EQ(toolbar->convertRectTo(toolbar->bounds(), nullptr), QRectF(0, 407, 375, 44));
    window->endEditing();
    field->becomeFirstResponder();
    Clock::advance(1);
    EXPECT_EQ(events(), QStringList({"WillHide 667", "WillShow 451", "DidShow 451"}));
    window->endEditing();
    Clock::advance(1);
    EXPECT_EQ(events(), QStringList({"WillHide 667", "DidHide 667"}));
}

TEST_F(UIKeyboardTests, KeepsFocusedFieldVisible)
{
    const auto form = add<UIScrollView>({0, 0, 375, 667});
    form->setContentSize({375, 667});
    const auto field = std::make_shared<UITextField>(QRectF(20, 600, 300, 30));
    form->addSubview(field);
    const auto keyboardHandler = NotificationCenter::observe(UIKeyboardWillShowNotification, [&](const Notification &) {
        form->setContentInset({.bottom = UIKeyboard::shared().frame().height()});
    });
    tap({100, 615});
    EXPECT_LE(field->convertRectTo(field->bounds(), nullptr).bottom(), UIKeyboard::shared().frame().top());
}

TEST_F(UIKeyboardTests, MovesAfterWindowsWereResized)
{
    const auto field = add<UITextField>({20, 20, 300, 30});
    field->becomeFirstResponder();
    driver.settle();
    double covered = 0;
    const auto keyboardHandler = NotificationCenter::observe(UIKeyboardWillShowNotification, [&](const Notification &) {
        covered = window->bounds().bottom() - UIKeyboard::shared().frame().top();
    });
    UIScreen::main().resize({667, 375}, 1);
    EXPECT_EQ(covered, UIKeyboard::shared().frame().height());
}

TEST_F(UIKeyboardTests, InputViewReplacesKeyboardAndReloadsImmediately)
{
    const auto field = writeIn(UIKeyboardType::Default);
    const auto input = std::make_shared<UIView>(QRectF(0, 0, 10, 300));
    field->setInputView(input);
    field->reloadInputViews();
    Clock::advance(1);
    EXPECT_EQ(input->convertRectTo(input->bounds(), nullptr), QRectF(0, 367, 375, 300));
    EXPECT_EQ(input->backgroundColor().alpha(), 255) << "the screen shows through";
    type("x");
    EXPECT_EQ(field->text(), "x");
    field->setInputView(nullptr);
    field->reloadInputViews();
    EXPECT_EQ(UIKeyboard::shared().frame().height(), 216);
}

TEST_F(UIKeyboardTests, InputViewControllerGetsAppearanceCallbacks)
{
    const auto field = add<FieldWithStickers>({20, 100, 300, 30});
    const auto stickers = field->stickers;
    field->becomeFirstResponder();
    EXPECT_EQ(stickers->appearances, 1);
    EXPECT_EQ(stickers->view()->bounds().size(), QSizeF(375, 216));
    field->stickers = nullptr;
    field->reloadInputViews();
    EXPECT_EQ(stickers->appearances, 0);
    tapKeys({"A"});
    EXPECT_EQ(field->text(), "A");
}

TEST_F(UIKeyboardTests, NewKeyWindowTakesKeyboardAndRestoresIt)
{
    const auto field = writeIn(UIKeyboardType::Default);
    const auto alert = std::make_shared<UIWindow>();
    alert->makeKeyAndVisible();
    EXPECT_TRUE(UIKeyboard::shared().frame().isEmpty());
    EXPECT_TRUE(field->isFirstResponder());
    window->makeKeyWindow();
    EXPECT_FALSE(UIKeyboard::shared().frame().isEmpty());
}

TEST_F(UIKeyboardTests, WindowCanBeDestroyedWhileEditingInPresentedScreen)
{
    for (int i = 0; i < 2; ++i) {
        const auto other = std::make_shared<UIWindow>();
        const auto opener = std::make_shared<UIViewController>(), screen = std::make_shared<UIViewController>();
        other->setRootViewController(opener);
        other->makeKeyAndVisible();
        opener->presentViewController(screen, false);
        const auto field = std::make_shared<UITextField>(QRectF(0, 0, 100, 30));
        screen->view()->addSubview(field);
        EXPECT_TRUE(field->becomeFirstResponder());
        EXPECT_FALSE(UIKeyboard::shared().frame().isEmpty());
    }
    window->makeKeyWindow();
    EXPECT_TRUE(UIKeyboard::shared().frame().isEmpty());
}

TEST_F(UIKeyboardTests, AccessoryBarStaysWhenItsFieldResigns)
{
    const auto screen = std::make_shared<Thread>();
    window->setRootViewController(screen);
    screen->becomeFirstResponder();
    Clock::advance(1);
    EXPECT_EQ(UIKeyboard::shared().frame(), QRectF(0, 623, 375, 44));

    tap({100, 645});
    EXPECT_TRUE(screen->field->isFirstResponder());
    EXPECT_EQ(UIKeyboard::shared().frame(), QRectF(0, 407, 375, 260));
    type("x");
    EXPECT_EQ(screen->field->text(), "x");
    screen->height->setConstant(60);
    screen->bar->invalidateIntrinsicContentSize();
    EXPECT_EQ(UIKeyboard::shared().frame().top(), 381);

    // Dragging the content down dismisses the keyboard but not the bar.
    const auto content = add<UIScrollView>({0, 0, 375, 400});
    content->setContentSize({375, 1000});
    content->setKeyboardDismissMode(UIKeyboardDismissMode::OnDrag);
    for (int drags = 0; drags < 2; ++drags) {
        drag({{100, 200}, {100, 250}, {100, 300}});
        EXPECT_TRUE(screen->isFirstResponder());
        EXPECT_EQ(UIKeyboard::shared().frame().top(), 597);
    }
    screen->resignFirstResponder();
    Clock::advance(1);
    EXPECT_TRUE(UIKeyboard::shared().frame().isEmpty());
}

TEST_F(UIKeyboardTests, AccessoryBarReturnsAfterAnotherWindowWasKey)
{
    const auto screen = std::make_shared<Thread>();
    window->setRootViewController(screen);
    screen->becomeFirstResponder();
    screen->field->becomeFirstResponder();
    Clock::advance(1);
    {
        const auto alert = std::make_shared<UIWindow>();
        alert->makeKeyAndVisible();
        Clock::advance(1);
        EXPECT_TRUE(UIKeyboard::shared().frame().isEmpty());
    }
    window->makeKeyWindow();
    Clock::advance(1);
    EXPECT_EQ(UIKeyboard::shared().frame(), QRectF(0, 407, 375, 260));
    EXPECT_TRUE(screen->field->isFirstResponder());
    type("x");
    EXPECT_EQ(screen->field->text(), "x");
}

TEST_F(UIKeyboardTests, HoldingFieldInAccessoryBarMagnifiesItAndOffersToPaste)
{
    const auto screen = std::make_shared<Thread>();
    screen->view()->setBackgroundColor(Qt::green);
    screen->bar->setBackgroundColor(Qt::red);
    window->setRootViewController(screen);
    screen->becomeFirstResponder();
    Clock::advance(1);
    UIPasteboard::general().setString("copied");

    const QPointF place(187, 645);
    driver.touch(place);
    driver.wait(1);
    const QImage picture = UIScreen::main().picture();
    const auto colorAboveKeyboard = [&](double distance) {
        const QPointF point(place.x(), UIKeyboard::shared().frame().top() - distance);
        return picture.pixelColor((point * picture.devicePixelRatio()).toPoint());
    };
    constexpr double magnifier = 47;
    EXPECT_EQ(colorAboveKeyboard(magnifier), Qt::red);
    EXPECT_EQ(colorAboveKeyboard(magnifier + 40), Qt::green);

    driver.lift();
    driver.wait(1);
    const auto menuAboveKeyboard = [&] { return UIKeyboard::shared().frame().top() - keyOnScreen("Paste").y(); };
    const double before = menuAboveKeyboard();
    UIKeyboard::shared().setKeysEnabled(false);
    UIKeyboard::shared().updateKeys();
    driver.wait(1);
    EXPECT_NEAR(menuAboveKeyboard(), before, 1e-6);
    tapKeys({"Paste"});
    EXPECT_EQ(screen->field->text(), "copied");

    screen->field->showMenu();
    EXPECT_TRUE(UIMenuController::shared().isMenuVisible());
    driver.touch({187, 100});
    EXPECT_FALSE(UIMenuController::shared().isMenuVisible());
    driver.lift();
}

TEST_F(UIKeyboardTests, AccessoryBarReturnsWithItsFieldAfterPresentation)
{
    const auto screen = std::make_shared<Thread>();
    const auto other = std::make_shared<UIViewController>();
    other->setModalPresentationStyle(UIModalPresentationStyle::FormSheet);
    window->setRootViewController(screen);
    screen->becomeFirstResponder();
    screen->field->becomeFirstResponder();
    Clock::advance(1);
    screen->presentViewController(other, true);
    Clock::advance(1);
    EXPECT_TRUE(UIKeyboard::shared().frame().isEmpty());
    screen->dismissViewController(true);
    Clock::advance(1);
    EXPECT_EQ(UIKeyboard::shared().frame(), QRectF(0, 407, 375, 260));
    type("x");
    EXPECT_EQ(screen->field->text(), "x");
}

TEST_F(UIKeyboardTests, FollowsFingerThatPushesItAway)
{
    const auto content = add<UIScrollView>({0, 0, 375, 667});
    content->setContentSize({375, 1000});
    content->setKeyboardDismissMode(UIKeyboardDismissMode::Interactive);
    const auto field = writeIn(UIKeyboardType::Default);
    const double atRest = keyOnScreen("space").y();
    const auto top = [&] { return keyOnScreen("space").y() - atRest; };

    finger(UITouchPhase::Began, {100, 300});
    finger(UITouchPhase::Moved, {100, 400});
    EXPECT_EQ(top(), 0);
    finger(UITouchPhase::Moved, {100, 500});
    EXPECT_EQ(top(), 500 - UIKeyboard::shared().frame().top());
    finger(UITouchPhase::Moved, {100, 490});
    finger(UITouchPhase::Ended, {100, 490});
    Clock::advance(1);
    EXPECT_EQ(top(), 0);
    EXPECT_TRUE(field->isFirstResponder());

    drag({{100, 300}, {100, 400}, {100, 500}, {100, 600}});
    Clock::advance(1);
    EXPECT_FALSE(field->isFirstResponder());
    EXPECT_TRUE(UIKeyboard::shared().frame().isEmpty());
}

TEST_F(UIKeyboardTests, TappingKeysInsertsText)
{
    const auto field = writeIn(UIKeyboardType::Default);
    tapKeys({"H", "i", "numbers", ".", "space", "Y", "o"});
    EXPECT_EQ(field->text(), "Hi. Yo");

    finger(UITouchPhase::Began, keyOnScreen("delete"));
    Clock::advance(0.75);
    finger(UITouchPhase::Ended, keyOnScreen("delete"));
    EXPECT_EQ(field->text(), "Hi.");

    // A long press offers accented letters to choose from.
    const QPointF e = keyOnScreen("e"), toTheRight(36, 0);
    finger(UITouchPhase::Began, e);
    Clock::advance(0.6);
    finger(UITouchPhase::Moved, e + toTheRight);
    finger(UITouchPhase::Ended, e + toTheRight);
    EXPECT_EQ(field->text(), "Hi.è");

    // The second touch begins before the first has ended.
    const QPointF a = keyOnScreen("a"), l = keyOnScreen("l");
    TouchDispatcher::shared().touch(1, UITouchPhase::Began, a);
    TouchDispatcher::shared().touch(2, UITouchPhase::Began, l);
    TouchDispatcher::shared().touch(1, UITouchPhase::Ended, a);
    TouchDispatcher::shared().touch(2, UITouchPhase::Ended, l);
    EXPECT_EQ(field->text(), "Hi.èal");
}

TEST_F(UIKeyboardTests, SecondTapOnFieldPressesNoKey)
{
    const auto field = add<UITextField>({0, 600, 375, 67});
    const QPointF place(187, 645);
    const auto touchField = [&] {
        driver.touch(place);
        driver.wait(0.1);
        driver.lift();
    };
    touchField();
    driver.wait(0.2);
    touchField();
    EXPECT_TRUE(field->isFirstResponder());
    EXPECT_EQ(field->text(), "");
    driver.wait(1);
    touchField();
    EXPECT_EQ(field->text(), " ");
}

TEST_F(UIKeyboardTests, DeleteKeyStopsWhenItMovesFocus)
{
    const auto number = add<UITextField>({20, 100, 300, 30}), month = add<UITextField>({20, 150, 300, 30});
    number->setText("1234");
    month->setText("5");
    month->on(EditingChanged, [&] { number->becomeFirstResponder(); });
    month->becomeFirstResponder();
    Clock::advance(1);
    tapKeys({"delete"});
    Clock::advance(2);
    EXPECT_TRUE(number->isFirstResponder());
    EXPECT_EQ(number->text(), "1234");
}

TEST_F(UIKeyboardTests, AppliesKeyboardTypeAndAutocapitalization)
{
    const struct
    {
        UIKeyboardType type;
        UITextAutocapitalizationType capitals;
        QStringList keys;
        QString text;
    } cases[] = {
        {UIKeyboardType::EmailAddress, UITextAutocapitalizationType::Sentences, {"a", "@", "b", ".", "c"}, "a@b.c"},
        {UIKeyboardType::URL, UITextAutocapitalizationType::Sentences, {"a", ".com", "/"}, "a.com/"},
        {UIKeyboardType::NumberPad, UITextAutocapitalizationType::None, {"4", "2", "0"}, "420"},
        {UIKeyboardType::DecimalPad, UITextAutocapitalizationType::None, {"4", ".", "2"}, "4.2"},
        {UIKeyboardType::PhonePad, UITextAutocapitalizationType::None, {"+", "4", "9"}, "+49"},
        {UIKeyboardType::NumbersAndPunctuation, UITextAutocapitalizationType::None, {"1", "space", "2"}, "1 2"},
        {UIKeyboardType::Default, UITextAutocapitalizationType::Words, {"A", "b", "space", "C", "d"}, "Ab Cd"},
        {UIKeyboardType::Default, UITextAutocapitalizationType::AllCharacters, {"A", "B"}, "AB"},
        {UIKeyboardType::Default, UITextAutocapitalizationType::None, {"a", "shift", "B", "c"}, "aBc"},
    };
    for (const auto &[type, capitals, keys, text] : cases) {
        const auto field = writeIn(type);
        field->setAutocapitalizationType(capitals);
        tapKeys(keys);
        EXPECT_EQ(field->text(), text);
        field->removeFromSuperview();
        Clock::advance(1);
    }
}

TEST_F(UIKeyboardTests, UsesApplicationLanguageAndLatinForAddresses)
{
    application.spoken = "ar";
    const auto field = writeIn(UIKeyboardType::Default);
    tapKeys({"م", "ر", "Next keyboard", "s"});
    EXPECT_EQ(field->text(), "مرs");
    field->setKeyboardType(UIKeyboardType::EmailAddress);
    tapKeys({"s"});
    EXPECT_EQ(field->text(), "مرss");
}

TEST_F(UIKeyboardTests, DecimalPadHasSeparatorOfApplicationLanguage)
{
    application.spoken = "de";
    const auto field = writeIn(UIKeyboardType::DecimalPad);
    tapKeys({"4", ",", "2"});
    EXPECT_EQ(field->text(), "4,2");
}

TEST_F(UIKeyboardTests, DisablesReturnKeyWhileEmptyIfConfigured)
{
    const auto field = writeIn(UIKeyboardType::Default);
    int returns = 0;
    field->on(EditingDidEndOnExit, [&] { ++returns; });
    field->setReturnKeyType(UIReturnKeyType::Search);
    field->setEnablesReturnKeyAutomatically(true);
    tapKeys({"Search"});
    EXPECT_EQ(returns, 0);
    tapKeys({"A", "Search"});
    EXPECT_EQ(returns, 1);
}
