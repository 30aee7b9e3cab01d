/*
 * Shows containers that slide, drop or pop up over a sheet, along with pull-to-refresh and a web
 * page. One small question screen serves as content for most of them, which works because it
 * implements the interfaces that the different containers ask for. Containers made in a button's
 * closure are new at each press; those made outside it are kept by the closure and used again. The
 * refreshing view only imitates loading, with a timer that ends by updating the time.
 */
#include "iPhoneUI/ViewControllers/DeveloperTools/Pages/Pages.h"

#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/TextInput/Pickers/UIDatePicker.h"
#include "Platform/TextInput/UITextField.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Panels/ORBRefreshTableHeaderView.h"
#include "UI/Presentation/Panels/RZCardContainerViewController.h"
#include "UI/Presentation/Panels/RZDropDownController.h"
#include "UI/Presentation/Panels/RZModalActionViewPresenter.h"
#include "UI/Presentation/Panels/RZModalPresentationViewController.h"
#include "UI/Presentation/Panels/RZModalPresenter.h"
#include "UI/Presentation/Popovers/RZPopoverMessageView.h"
#include "UI/Presentation/Popovers/RZPopoverViewController.h"
#include "UI/Presentation/Popups/RZPopupContent.h"
#include "UI/Presentation/Web/WebViewController.h"

namespace {

// A question with a field for the answer.
class Question : public UIViewController, public RZPopupContent, public RZDropDownContent
{
public:
    Question()
    {
        setTitle("Your stay");
        // Just the height is meaningful; a width of 0 leaves that choice to the container.
        setPreferredContentSize({0, height});
    }

    void viewDidLoad() override
    {
        const auto text = CatalogueSheet::label("How was breakfast?", resvanaTitleMedium(), resvanaGrayColor01());
        const auto answer = std::make_shared<UITextField>();
        text->setTextAlignment(TextAlignment::Center);
        answer->setPlaceholder("Fresh, late, too early");
        answer->setBorderStyle(UITextBorderStyle::RoundedRect);
        setActiveInputView(answer);
        view()->setBackgroundColor(Qt::white);
        addConstrainedSubviews(*view(), {text, answer});
        // Both parts are subviews by now, so the loop gives them the same side margins of 24.
        for (const auto &part : view()->subviews())
            activate({part->leading() == view()->leading() + 24, part->trailing() == view()->trailing() - 24});
        // A chain from top to bottom that lets the content determine the height: 48 + text + 24 +
        // 44 + 32. At a height of 200, the text gets 52. The last link has a lower priority, so it
        // gives way without a conflict when a container imposes another height.
        activate({
            text->top() == view()->top() + 48,
            answer->top() == text->bottom() + 24,
            answer->height() == 44,
            (view()->bottom() == answer->bottom() + 32).withPriority(UILayoutPriorityDefaultHigh),
        });
    }
    // The width is ignored, as the question asks for the same height everywhere.
    double heightForDropDownFittingWidth(double) override { return height; }

private:
    static constexpr double height = 200;
};

// Adds a row on each pull-to-refresh.
class Messages : public UIScrollView, public UIScrollViewDelegate, public ORBRefreshTableHeaderDelegate
{
public:
    // The header lies directly above the content, from -140 to 0, and comes into sight when the
    // content is pulled down. The width of 320 is provisional, since layoutSubviews replaces it.
    Messages() : header_(std::make_shared<ORBRefreshTableHeaderView>(QRectF(0, -height, 320, height)))
    {
        const auto text = CatalogueSheet::label("Pull down", resvanaBody(), resvanaGrayColor01());
        text->setFrame({0, 12, 0, 24});
        // The label starts with no width and takes on whatever the scroll view gains.
        text->setAutoresizingMask(FlexibleWidth);
        addSubview(text);
        addSubview(header_);
        // No content size is set, so without this the view would have nothing to scroll and
        // couldn't be pulled.
        setAlwaysBounceVertical(true);
        // Hides the waiting header, which would otherwise cover what stands above this view on the
        // sheet.
        setClipsToBounds(true);
        setDelegate(this);
        header_->setDelegate(this);
        // Comes after setting the delegate, because the date to display is supplied by this class.
        header_->refreshLastUpdatedDate();
    }

    void layoutSubviews() override
    {
        UIScrollView::layoutSubviews();
        // Follows the current width and keeps the header's lower edge at the top of the content.
        header_->setFrame({0, -height, bounds().width(), height});
    }
    // The header has no scroll events of its own. It depends on both of these calls: one to follow
    // the pull, the other to learn that the finger was lifted.
    void scrollViewDidScroll(UIScrollView &) override { header_->orbRefreshScrollViewDidScroll(*this); }
    void scrollViewDidEndDragging(UIScrollView &, bool) override { header_->orbRefreshScrollViewDidEndDragging(*this); }
    bool orbRefreshTableHeaderShouldRefresh(ORBRefreshTableHeaderView &) override
    {
        // The subscription doubles as the loading flag: it is set while the timer runs and empty
        // otherwise. When the two seconds are over, the flag and the time are updated before the
        // header is told, so it finds the new state if it asks for them.
        loading_ = Clock::after(2, [this] {
            loading_ = {};
            updated_ = Calendar::now();
            header_->orbRefreshScrollViewDataSourceDidFinishedLoading(*this);
        });
        return true;
    }
    bool orbRefreshTableHeaderDataSourceIsLoading(ORBRefreshTableHeaderView &) override { return bool(loading_); }
    std::optional<QDateTime> orbRefreshTableHeaderDataSourceLastUpdated(ORBRefreshTableHeaderView &) override
    {
        return updated_;
    }

    // Public because the page also uses it as the height of the whole view, which leaves room for
    // the full header.
    static constexpr double height = 140;

private:
    const std::shared_ptr<ORBRefreshTableHeaderView> header_;
    Subscription loading_;
    QDateTime updated_ = Calendar::now();
};

} // namespace

static void addPanels(CatalogueSheet &sheet)
{
    sheet.card("Bottom sheets");
    // Made once and kept by the button's closure, so the picker still has the chosen date when it
    // is opened again.
    const auto dates = std::make_shared<RZModalActionViewPresenter>();
    const auto wheels = std::make_shared<UIDatePicker>();
    wheels->setDatePickerMode(UIDatePickerMode::Date);
    // Gives the picker a size of its own before it becomes the presenter's content.
    wheels->sizeToFit();
    dates->setActionView(wheels);
    dates->setTitle("When do you arrive?", false);
    sheet.addButton("Picker", [&sheet, dates] { dates->showModalToView(*sheet.view()); });
    sheet.addButton("Panel", [&sheet] {
        const auto question = std::make_shared<Question>();
        const auto presentation =
            RZModalPresentationController::newBottomPresentationWithPresentedViewController(question, nullptr);
        // Must be set before presenting, because that is when the delegate is asked for the
        // presentation.
        question->setTransitioningDelegate(presentation);
        sheet.presentViewController(question, true);
    });

    sheet.card("Centred");
    sheet.addButton("Card", [&sheet] {
        const auto card = std::make_shared<Question>();
        // Names just the option that differs; the others keep their defaults.
        const RZCardContainerOptions options{.showCloseButton = true};
        sheet.presentViewController(std::make_shared<RZCardContainerViewController>(card, options), true);
    });
    sheet.addButton("Screen with a header", [&sheet] {
        const auto modal = std::make_shared<RZModalPresentationViewController>(std::make_shared<Question>());
        modal->setAutoAdjustMarginHeightForPresentedController(true);
        sheet.presentViewController(modal, true);
    });

    sheet.card("From the top");
    // Unlike the cards above, the drop-down is created once, so each press brings back the same
    // question.
    const auto dropDown = std::make_shared<RZDropDownController>(std::make_shared<Question>());
    sheet.addButton("Drop-down", [&sheet, dropDown] { dropDown->presentOnViewController(sheet, true); });
}

static void addPopovers(CatalogueSheet &sheet)
{
    sheet.card("Popovers");
    const auto anchor = CatalogueSheet::label("Here", resvanaBodyBold(), resvanaBrightBlueColor());
    const auto tip = std::make_shared<RZPopoverMessageView>();
    sheet.addNamed("Anchor", anchor);
    sheet.addButton("Popover", [&sheet, anchor] {
        const auto popover = std::make_shared<RZPopoverViewController>(std::make_shared<Question>());
        popover->setSourceView(anchor);
        // The rectangle is in the coordinates of the source view, so the anchor's own bounds will
        // do.
        popover->setSourceRect(anchor->bounds());
        popover->setDesiredContentSize({300, 200}, false);
        sheet.presentViewController(popover, true);
    });
    sheet.addButton("Tip", [&sheet, anchor, tip] {
        tip->setText("Only two rooms are left at this price.");
        // The tip is shown in the sheet's view and needs the rectangle in that view's coordinates.
        // Converting at each press takes account of any scrolling since the last one.
        tip->presentFromRect(anchor->convertRectTo(anchor->bounds(), sheet.view().get()), *sheet.view(), true);
    });
}

void showPanels(CatalogueSheet &sheet)
{
    addPanels(sheet);
    addPopovers(sheet);

    sheet.card("Pull to refresh");
    sheet.add(std::make_shared<Messages>(), Messages::height);

    sheet.card("Pages");
    sheet.addButton("Web page", [&sheet] {
        const QString page = "<title>Best price</title><h2>Found it cheaper?</h2><p>Tell us within a day of your "
                             "reservation, and we <b>match the price</b>. How that works stands in "
                             "<a href='https://elsewhere.example/terms'>our terms</a>.</p><ul><li>The same property"
                             "</li><li>The same dates</li><li>The same conditions</li></ul>";
        // Pushed rather than presented, so the sheet has to be in a navigation controller. The web
        // screen receives the markup itself, not an address to load.
        navigationController(sheet)->pushViewController(std::make_shared<WebViewController>(page), true);
    });
}
