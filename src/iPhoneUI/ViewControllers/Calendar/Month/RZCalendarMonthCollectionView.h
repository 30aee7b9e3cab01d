#pragma once

#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "Platform/Scrolling/Collections/UICollectionViewDelegateFlowLayout.h"
#include "iPhoneUI/ViewControllers/Calendar/CalendarStay.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/CalendarWeek.h"

class RZCalendarCollectionViewDateCell;
class RZCalendarMonthCollectionView;

class RZCalendarMonthCollectionViewDelegate
{
public:
    virtual ~RZCalendarMonthCollectionViewDelegate() = default;
    virtual void calendarMonthCollectionViewDidSelectCheckinDate(RZCalendarMonthCollectionView &, QDate date) = 0;
    // The date is invalid if the check-out wasn't after the check-in.
    virtual void calendarMonthCollectionViewDidSelectCheckoutDate(RZCalendarMonthCollectionView &, QDate date) = 0;
    virtual void calendarMonthCollectionViewDidResetCheckoutDate(RZCalendarMonthCollectionView &) = 0;
};

// A vertical list of months in which the user taps the check-in and then the check-out.
class RZCalendarMonthCollectionView : public UICollectionView,
                                      public UICollectionViewDataSource,
                                      public UICollectionViewDelegateFlowLayout
{
public:
    // The dates are the earliest and latest check-in.
    RZCalendarMonthCollectionView(const QRectF &frame, QDate minimumDate, QDate maximumDate);

    void setCalendarDelegate(Weak<RZCalendarMonthCollectionViewDelegate> delegate);

    QDate startDate() const { return stay_.checkin; }
    void setStartDate(QDate date);
    QDate endDate() const { return stay_.checkout; }
    void setEndDate(QDate date);
    // Whether the next tap picks the check-in or the check-out.
    bool pickStartDate() const { return stay_.choosesCheckin; }
    void setPickStartDate(bool pick);
    // Shortly after midnight, the night that began yesterday can still be chosen.
    void setDisplayTonightResvana(bool display);

    void setShowMonthHeader(bool show);
    // Shows all months from the first date to the last.
    void updateCurrentFirstDate(QDate firstDate, QDate lastDate);

    void setFocusToMonthIncludingDate(QDate date, bool animated = true);
    void focusOnSelectedDates(bool animated = true);
    void blinkSelectedDates();

    // Invalid for the empty cells before the first of a month.
    QDate dateAtIndexPath(const IndexPath &path) const;

    int numberOfSectionsInCollectionView(UICollectionView &) override;
    int collectionViewNumberOfItemsInSection(UICollectionView &, int section) override;
    std::shared_ptr<UICollectionViewCell> collectionViewCellForItemAtIndexPath(UICollectionView &,
                                                                               const IndexPath &path) override;
    std::shared_ptr<UICollectionReusableView>
    collectionViewViewForSupplementaryElementOfKind(UICollectionView &, const QString &kind,
                                                    const IndexPath &path) override;
    QSizeF collectionViewLayoutSizeForItemAtIndexPath(UICollectionView &, UICollectionViewFlowLayout &,
                                                      const IndexPath &) override;
    QSizeF collectionViewLayoutReferenceSizeForHeaderInSection(UICollectionView &, UICollectionViewFlowLayout &,
                                                               int) override;
    bool collectionViewShouldHighlightItemAtIndexPath(UICollectionView &, const IndexPath &path) override;
    bool collectionViewShouldSelectItemAtIndexPath(UICollectionView &, const IndexPath &path) override;
    void collectionViewDidSelectItemAtIndexPath(UICollectionView &, const IndexPath &path) override;
    void collectionViewWillDisplayCell(UICollectionView &, UICollectionViewCell &cell, const IndexPath &path) override;

private:
    double headerHeight() const;
    QDate firstDateInSection(int section) const;
    void show(RZCalendarCollectionViewDateCell &cell, QDate day) const;
    void blinkIfNeeded(RZCalendarCollectionViewDateCell &cell, QDate day);
    void showStay();

    CalendarStay stay_;
    const QDate minimumDate_;
    const Qt::DayOfWeek firstWeekday_ = firstWeekday();
    QDate firstDate_, lastDate_;
    bool displayTonightResvana_ = false;
    bool showMonthHeader_ = true;
    bool blinksCheckin_ = false, blinksCheckout_ = false;
    Weak<RZCalendarMonthCollectionViewDelegate> calendarDelegate_;
};
