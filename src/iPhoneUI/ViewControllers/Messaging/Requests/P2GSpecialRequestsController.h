#pragma once

#include "Core/Messaging/Threads/P2GMessageThreadRequestsViewModel.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "iPhoneUI/ViewControllers/Messaging/Requests/P2GSpecialRequestsControllerDelegate.h"

class P2GDashboardLoadingViewController;
class P2GMessageThreadViewModel;
class P2GRequestFlowCoordinator;
class P2GRequestListDashboardViewController;
struct P2GRequestDashboardItem;
struct P2GRequestFlowHandlers;

// The menu of requests to the property, which a conversation shows in place of the keyboard: a list of what the
// property offers, and the steps that collect one request. It follows the thread's requests; the owner refreshes them.
class P2GSpecialRequestsController : public Object, public UINavigationControllerDelegate
{
public:
    P2GSpecialRequestsController(const std::shared_ptr<P2GMessageThreadViewModel> &threadViewModel,
                                 Weak<P2GSpecialRequestsControllerDelegate> delegate);
    ~P2GSpecialRequestsController() override;

    const std::shared_ptr<UINavigationController> &specialRequestsNavigationController() const
    {
        return navigationController_;
    }
    // False while the guest is making a request.
    bool isRootViewControllerVisible() const;
    void setRootViewControllerVisibleChangedBlock(std::function<void()> block) { visibleChanged_ = std::move(block); }

private:
    using Info = P2GReservationRequestsInfo;

    void navigationControllerWillShowViewController(UINavigationController &, UIViewController &, bool) override;
    // Shows the list, or why there is none.
    void returnToDashboard(bool animated);
    void requestsChanged();

    void recreateDashboardItems();
    P2GRequestDashboardItem itemOfType(const QString &type, const QString &title) const;
    // Asks the guest first if there is such a request already.
    void choose(const QString &type);
    void chooseRoom(const QString &type, const P2GRoomReservationInfo &room, const std::function<void()> &proceed);
    void askBeforeRepeating(const P2GSubmittedRequestInfo &request, const P2GRoomReservationInfo *room,
                            const std::function<void()> &proceed);

    void initiateFlowOfType(const QString &type, bool animated);
    // Null if the property doesn't offer it.
    std::shared_ptr<P2GRequestFlowCoordinator> flowOfType(const QString &type);
    P2GRequestFlowHandlers handlersForType(const QString &type);

    const std::shared_ptr<P2GMessageThreadViewModel> threadViewModel_;
    const std::shared_ptr<P2GMessageThreadRequestsViewModel> requestsViewModel_;
    const Weak<P2GSpecialRequestsControllerDelegate> delegate_;

    std::shared_ptr<const Info> reservationRequestsInfo_;
    const std::shared_ptr<P2GRequestListDashboardViewController> dashboardListViewController_;
    const std::shared_ptr<P2GDashboardLoadingViewController> loadingViewController_;
    const std::shared_ptr<UINavigationController> navigationController_;
    std::shared_ptr<P2GRequestFlowCoordinator> currentFlowCoordinator_; // also after its end
    bool wasRootVisible_ = true;
    std::function<void()> visibleChanged_;
    Subscription infoObserver_, refreshObserver_;
};
