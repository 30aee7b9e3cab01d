/*
 * Declares the tablet screen for a single reservation, which is also the delegate for the actions
 * of its sections. The record, the section views built from it and the subscriptions that renew
 * them are held here. The handlers read these members when they run, so they act on the latest
 * record.
 */
#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Confirmation/Sections/CollapsibleView.h"
#include "UI/Confirmation/Sections/ResvanaConfirmationActionDelegate.h"
#include "UI/Navigation/ConfirmationScreen.h"
#include "UI/Presentation/CancellableScreen.h"

class RZCompletedResvana;
class ResvanaConfirmationHelpSectionView;
class SaveResvanaController;
class UIScrollView;
class UIStackView;

// A reservation on the tablet, right after it was made or later. It follows the reservation store.
class ResvanaConfirmationViewController_iPad : public UIViewController,
                                               public ConfirmationScreen,
                                               public CancellableScreen,
                                               public ResvanaConfirmationActionDelegate
{
public:
    // A new reservation gets the survey, thanks and rating blocks and isn't refreshed from the
    // store's source on loading. The other two differ only in the event logged when the user
    // manages the reservation.
    enum class Mode { NewReservation, Reopened, FromPushNotification };

    // `finished` runs when the screen closes.
    ResvanaConfirmationViewController_iPad(std::shared_ptr<RZCompletedResvana> resvana, Mode mode,
                                           std::function<void()> finished = {});

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void viewDidAppear(bool animated) override;
    bool accessibilityPerformEscape() override;
    // Runs the finished callback without dismissing anything; close() does both.
    void cancelled() override;

    // TabletConfirmationActions.cpp
    void didTapOnSaveToCalendar() override;
    void didTapOnSaveToLibrary() override;
    void didTapOnEmailHotel() override;
    void didTapOnEmailHotelToFriend() override;
    void didTapOnEmailCuCa() override;
    void didTapOnRateApp() override;
    void didTapOnShareApp(UIView &sender) override;
    void didTapOnEmailFeedback() override;
    void didTapOnMyResvana() override;
    void didTapOnShowDirections(UIView &sender) override;
    void didTapOnShowOfflineDirectionOptions(UIView &sender) override;
    void didTapOnP2GHotel() override;

private:
    void setUpNavigationItem();
    std::shared_ptr<UIView> makeContent();
    std::shared_ptr<UIView> makeSurvey();
    std::shared_ptr<UIView> makeBottomView();
    bool takeStoredResvana();
    void reloadSections();
    void showGuideIfOffered();
    void reloadBelowPopover();
    void doneButtonTapped();
    void close();

    // Never null. Replaced as a whole by takeStoredResvana(), so don't hold on to references into
    // it.
    std::shared_ptr<RZCompletedResvana> resvana_;
    const Mode mode_;
    // Empty after its first run.
    std::function<void()> finished_;
    std::shared_ptr<SaveResvanaController> saveResvanaController_;
    std::shared_ptr<UIScrollView> contentScrollView_;
    std::shared_ptr<UIStackView> sections_;
    // Lives as long as the screen, unlike the sections that use it.
    const std::shared_ptr<ExpandedParts> expandedParts_ = std::make_shared<ExpandedParts>();
    std::vector<std::shared_ptr<UIView>> congratulations_; // around the sections
    // This and helpView_ are new objects after each reloadSections().
    std::shared_ptr<UIView> guideView_;
    std::shared_ptr<ResvanaConfirmationHelpSectionView> helpView_;
    // Their callbacks capture the screen itself and use the views above. As the last members they
    // are destroyed first.
    Subscription storeUpdates_, currencyChanges_, guideChanges_;
};
