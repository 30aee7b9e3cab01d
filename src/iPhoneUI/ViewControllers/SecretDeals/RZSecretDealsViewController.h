/*
 * Declares the controller that sits between the deals view model, the collection view with its
 * header, and the two screens where a city or dates are picked. The same object is data source and
 * layout delegate of the collection view and delegate of both pickers, so their answers come back
 * to it as callbacks. The view model and the layout are fixed at construction, while the header is
 * created on demand.
 */
#pragma once

#include "Core/Deals/RZSecretDealsViewModel.h"
#include "Core/Support/LoadingToken.h"
#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"
#include "UI/Presentation/CancellableScreen.h"
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarDatePickerViewController.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZDealsDestinationViewController.h"
#include "iPhoneUI/ViewControllers/SecretDeals/RZSRDealCardContext.h"

// Forward declarations suffice here, since the header only holds shared pointers to these types;
// code that calls their methods needs the full headers.
class RZHeaderFlowLayout;
class RZStickyHeaderView;

// The deals for members: discounted properties of one city for one stay.
class RZSecretDealsViewController : public UIViewController,
                                    public UICollectionViewDataSource,
                                    public UICollectionViewDelegateFlowLayout,
                                    public CancellableScreen,
                                    public RZDealsDestinationViewControllerDelegate,
                                    public RZCalendarDatePickerViewControllerDelegate
{
public:
    RZSecretDealsViewController();
    ~RZSecretDealsViewController() override;

    void loadView() override;
    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    void cancelled() override;
    void viewDidLayoutSubviews() override;
    // A language change goes through the search results, while RZStickyHeaderView renews its own
    // fixed labels.
    void languageDidChange() override { reloadSearchResults(); }
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    void loadingChanged(bool isLoading, const Error &error);
    void showModel();
    void showHeader();
    void reloadSearchResults();
    void chooseDestination();
    // The flag has the same meaning as in the header's dates action: true for the check-in field,
    // false for check-out.
    void chooseDates(bool pickStartDate);

    int collectionViewNumberOfItemsInSection(UICollectionView &, int) override;
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &,
                                                                               const IndexPath &path) override;
    std::shared_ptr<UICollectionReusableView>
    collectionViewViewForSupplementaryElementOfKind(UICollectionView &, const QString &kind,
                                                    const IndexPath &path) override;
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &,
                                                      const IndexPath &path) override;
    void collectionViewDidSelectItemAtIndexPath(UICollectionView &, const IndexPath &path) override;
    void dealsDestinationViewControllerDidSelectCity(RZDealsDestinationViewController &,
                                                     const std::shared_ptr<const RZContinentCity> &city) override;
    void calendarDatePickerViewController(RZCalendarDatePickerViewController &, QDate startDate,
                                          QDate endDate) override;

    const std::shared_ptr<RZSecretDealsViewModel> secretDealsViewModel_;
    const std::shared_ptr<RZHeaderFlowLayout> layout_;
    std::shared_ptr<UICollectionView> collectionView_;
    // Code that updates the header has to allow for this being null.
    std::shared_ptr<RZStickyHeaderView> searchFlexibleView_; // null until the collection view asks for it
    std::shared_ptr<UILabel> emptyLabel_;
    RZSRDealCardContext cellContext_;
    LoadingToken loadingSheet_, hotelSheet_;
    // Declared last and therefore destroyed first, while the view model and the views above still
    // exist.
    Subscription currencyChanges_, dayChanges_;
};
