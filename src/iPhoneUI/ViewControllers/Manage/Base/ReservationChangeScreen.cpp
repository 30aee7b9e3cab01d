/*
 * Runs a grouped table from a list of sections that subclasses build in makeSections, with an
 * explanation as the table's header and the main button in its footer. reloadRows and
 * showAppendedRows bring sections_ up to date before they tell the table, because the table's
 * callbacks read only that list. Texts are kept as functions or tags, so that they can be produced
 * again in another language. The screen also handles what its subclasses share: closing itself or
 * the screens above it, picker sheets, the loading sheet and messages about failed changes.
 */
#include "iPhoneUI/ViewControllers/Manage/Base/ReservationChangeScreen.h"

#include "Core/Localization/RightToLeftText.h"
#include "Core/Networking/Changes/SendChange.h"
#include "Core/Networking/ReservationCalls/ResvanaUpdates.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/Panels/RZModalActionViewPresenter.h"

// A grouped table replaces a height of 0 with its default.
static constexpr double noHeight = 0.001;

ReservationChangeScreen::ReservationChangeScreen(std::optional<TranslationTag> title, QString analyticsName)
    : UITableViewController(UITableViewStyle::Grouped), analyticsName_(std::move(analyticsName)),
      explanation_(std::make_shared<RZDescriptionView>()), mainButton_(std::make_shared<RZFlatButton>())
{
    if (title)
        showTranslation(*this, *title);
    setPreferredContentSize({415, 600});
    // The titles of these screens are too long to share the bar with that of the previous one.
    navigationItem(*this).setBackBarButtonItem(std::make_shared<UIBarButtonItem>(QString()));
    mainButton_->titleLabel()->setFont(resvanaTitle());
    // The handler is registered once and looks up mainAction_ at each tap, so showMainButton can
    // change the action without adding a second handler.
    mainButton_->onTap(guarded(this, [this] { mainAction_(); }));
    ignoreHastyTaps(*mainButton_);
    activate({mainButton_->height() == 50});
}

void ReservationChangeScreen::viewDidLoad()
{
    tableView()->setBackgroundColor(resvanaGrayColor05());
    tableView()->setSectionFooterHeight(noHeight);
    reloadRows();
}

void ReservationChangeScreen::languageDidChange()
{
    // Without an explanation explain_ is empty, and calling an empty std::function would throw.
    if (explain_)
        setExplanation(explain_);
    reloadRows();
}

void ReservationChangeScreen::viewWillAppear(bool animated)
{
    UITableViewController::viewWillAppear(animated);
    if (!analyticsName_.isEmpty())
        GoogleAnalyticsHelper::trackScreen(analyticsName_);
}

void ReservationChangeScreen::leave(bool animated)
{
    // Finds this screen in the navigation stack and pops to the one before it. With A, B, this
    // screen and C on the stack, it pops to B, which closes C as well. The first screen of a stack
    // has nothing to pop to, so it dismisses the whole presentation instead, unless that is
    // already under way. Outside a navigation controller nothing happens.
    UINavigationController *const navigation = navigationController(*this);
    if (!navigation)
        return;
    const auto &stack = navigation->viewControllers();
    const auto self = std::ranges::find(stack, this, &std::shared_ptr<UIViewController>::get);
    if (self == stack.end())
        return;
    if (self != stack.begin())
        navigation->popToViewController(std::shared_ptr(*std::prev(self)), animated);
    else if (presentingViewController() && !isBeingDismissed())
        presentingViewController()->dismissViewController(animated);
}

void ReservationChangeScreen::reloadRows()
{
    sections_ = makeSections();
    tableView()->reloadData();
}

void ReservationChangeScreen::showAppendedRows()
{
    // Cells are made for all the rows, but only those past the end of the current list are used.
    // If a section shows 2 rows and now has 4, rows 2 and 3 are added and the cells on the screen
    // stay the same objects.
    const std::vector<Section> latest = makeSections();
    std::vector<IndexPath> appended;
    for (size_t section = 0; section < std::min(latest.size(), sections_.size()); ++section) {
        std::vector<Row> &rows = sections_[section].rows;
        // Rows already added to earlier sections do no harm here, because reloadRows replaces the
        // whole list.
        if (rows.size() > latest[section].rows.size())
            return reloadRows();
        while (rows.size() < latest[section].rows.size()) {
            // The size before the push is the index of the new row, both in the table and in the
            // latest list.
            appended.push_back({.section = int(section), .row = int(rows.size())});
            rows.push_back(latest[section].rows[rows.size()]);
        }
    }
    // sections_ must already contain the new rows, since the table compares its row counts before
    // and after an insertion.
    tableView()->insertRowsAtIndexPaths(appended, UITableViewRowAnimation::Fade);
}

void ReservationChangeScreen::setExplanation(TranslationTag text)
{
    // Captures the tag and not its translation, so a later call gives the text in the language of
    // that moment.
    setExplanation([=] { return Explanation{translatedStringForTag(text)}; });
}

void ReservationChangeScreen::setExplanation(std::function<Explanation()> explain)
{
    explain_ = std::move(explain);
    const auto [text, boldPart] = explain_();
    explanation_->setDescriptionText(text, boldPart);
    // A table takes the height of its header when the header is assigned, so it is assigned again
    // after each change of text.
    tableView()->setTableHeaderView(explanation_);
}

void ReservationChangeScreen::showOutcome(std::function<Explanation()> explain)
{
    setExplanation(std::move(explain));
    announceToAccessibility(explain_().text);
}

void ReservationChangeScreen::showMainButton(TranslationTag title, std::function<void()> action, const QColor &color)
{
    mainAction_ = std::move(action);
    showTranslation(*mainButton_->titleLabel(), title);
    mainButton_->setBackgroundColor(color);
    // Each call makes a new footer. Adding the button to it takes the button out of the previous
    // one, as a view has one superview.
    const auto footer = std::make_shared<RZResizableTableHeaderView>();
    addFillingSubview(*footer->contentView(), mainButton_, {20, 15, 20, 15});
    tableView()->setTableFooterView(footer);
}

void ReservationChangeScreen::hideMainButton()
{
    // Only the footer goes. The button and its action remain, so subclasses can still use
    // mainButton() while it is hidden.
    tableView()->setTableFooterView(nullptr);
}

void ReservationChangeScreen::addCancelNavbarButton()
{
    navigationItem(*this).setLeftBarButtonItem(cancelBarButton(guarded(this, [this] { leave(); })));
}

void ReservationChangeScreen::addDoneNavbarButton(std::function<void()> action)
{
    navigationItem(*this).setRightBarButtonItem(barButton("done", guarded(this, std::move(action))));
}

void ReservationChangeScreen::push(const std::shared_ptr<UIViewController> &screen, const QString &action)
{
    // Recorded before the push, so that a crash while the new screen opens is already reported
    // with this action.
    RZCrashlyticsWrapper::setSelector(action, *this);
    safePushViewController(*this, screen, true);
}

void ReservationChangeScreen::returnHere()
{
    if (UINavigationController *navigation = navigationController(*this))
        navigation->popToViewController(sharedPointerTo(*this), true);
}

void ReservationChangeScreen::showPickerSheet(const QString &title, const std::shared_ptr<UIView> &picker,
                                              std::function<void(bool)> dismissed)
{
    // A sheet that is still open goes at once, before its presenter is replaced by the new one.
    dismissPickerSheet(false);
    pickerSheet_ = std::make_shared<RZModalActionViewPresenter>(
        guarded(this, [dismissed = std::move(dismissed)](RZModalActionViewPresenter &sheet) {
            // The caller gets true if a button of the sheet closed it as dismissedByButton
            // reports, and false otherwise. The callback is optional.
            if (dismissed)
                dismissed(sheet.dismissedByButton());
        }));
    picker->setFrame({0, 0, view()->bounds().width(), 216});
    pickerSheet_->setActionView(picker);
    pickerSheet_->setTitle(title, false);
    // The sheet covers the navigation controller's view, so this screen must be in a navigation
    // controller when it is called.
    pickerSheet_->showModalToView(*navigationController(*this)->view());
}

void ReservationChangeScreen::dismissPickerSheet(bool animated)
{
    if (pickerSheet_ && pickerSheet_->isBeingPresented())
        pickerSheet_->dismissActionViewAnimated(animated);
}

void ReservationChangeScreen::showChangeFailed(const Error &error, TranslationTagArgument priceHasRisen)
{
    if (!hasPriceRisen(error))
        return showChangeFailedAlert();
    // The screens above close first, so the message appears over the screen where the price can be
    // looked up again.
    returnHere();
    showMessage(translatedStringForTag(priceHasRisen),
                translatedStringForTag("pb_ios_change_check_in_out_error_title"));
}

void ReservationChangeScreen::showLoading(TranslationTagArgument message)
{
    loading_ = ApplicationServices::shared().showLoadingWithoutCancel(translatedStringForTag(message));
}

void ReservationChangeScreen::hideLoading()
{
    // Ends the delayed start before hiding, or a sheet that is still waiting could appear after
    // the work is done, with nothing left to hide it.
    loadingDelay_.end();
    loading_.hide();
}

void ReservationChangeScreen::loadChangeInfo(
    RZRemoteResvanaManager &manager, std::function<void(const ReservationChangeInfo &, const Error &)> completion)
{
    constexpr double loadingSheetDelay = 0.8;
    // The sheet waits 0.8 seconds. An answer after 0.3 seconds ends the wait through hideLoading,
    // and the user sees no flicker.
    loadingDelay_ = DispatchQueue::main().after(loadingSheetDelay, [this] { showLoading("loading"); });
    manager.getHotelReservationChangeInfo(guarded(
        this, [this, completion = std::move(completion)](const ReservationChangeInfo &info, const Error &error) {
            // Hidden before the completion runs, so that the completion can show a message or a
            // loading sheet of its own.
            hideLoading();
            completion(info, error);
        }));
}

const ReservationChangeScreen::Row &ReservationChangeScreen::rowAt(const IndexPath &path) const
{
    // The path isn't checked. It must come from the table while the table and sections_ agree.
    return sections_[size_t(path.section)].rows[size_t(path.row)];
}

int ReservationChangeScreen::tableViewNumberOfRowsInSection(UITableView &, int section)
{
    return int(sections_[size_t(section)].rows.size());
}

std::shared_ptr<UITableViewCell> ReservationChangeScreen::tableViewCellForRowAtIndexPath(UITableView &,
                                                                                         const IndexPath &path)
{
    const Row &row = rowAt(path);
    if (!row.action)
        row.cell->setSelectionStyle(UITableViewCellSelectionStyle::None);
    // Tab passes over the header, which says to which room the row belongs.
    if (const auto *const header = dynamic_cast<RZRoomSectionCell *>(sections_[size_t(path.section)].header.get())) {
        // A section without a header, or with another kind of view, gives no hint. An empty
        // subtitle is left out, so the hint is then the title alone.
        const QStringList texts{header->titleLabel().text(), header->subTitleLabel().text()};
        row.cell->setAccessibilityHint(joinedNonEmpty(texts, listSeparator()));
    }
    return row.cell;
}

std::shared_ptr<UIView> ReservationChangeScreen::tableViewViewForHeaderInSection(UITableView &, int section)
{
    return sections_[size_t(section)].header;
}

double ReservationChangeScreen::tableViewHeightForHeaderInSection(UITableView &, int section)
{
    // A section without a header gets the tiny height instead of the default gap of a grouped
    // table.
    return sections_[size_t(section)].header ? UITableViewAutomaticDimension : noHeight;
}

void ReservationChangeScreen::tableViewDidSelectRowAtIndexPath(UITableView &table, const IndexPath &path)
{
    table.deselectRowAtIndexPath(path, true);
    // A copy, because the action may reload the rows.
    if (const auto action = rowAt(path).action)
        action();
}

void showChangeFailedAlert()
{
    showMessage(translatedStringForTag("pb_ios_change_check_in_out_error_subtitle"),
                translatedStringForTag("pb_ios_change_check_in_out_error_title"));
}

bool showUnconfirmedRequestAlert(const Error &error)
{
    // The outcome is in doubt only if no answer came although there was a connection. A refusal or
    // another answer settles it, and without a network the request can't have arrived, so those
    // cases are left to the caller.
    if (isRefusal(error) || !isUnanswered(error) || isNotConnectedToNetworkError(error))
        return false;
    showMessage(translatedStringForTag("pb_sreq_unconfirmed_description"),
                translatedStringForTag("pb_sreq_unconfirmed_title"));
    return true;
}
