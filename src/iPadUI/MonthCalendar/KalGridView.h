#pragma once

#include "Platform/Foundation/Weak.h"
#include "iPadUI/MonthCalendar/KalMonthView.h"
#include "iPadUI/MonthCalendar/KalViewDelegate.h"

// The touchable month. It has two sheets, so that the old and the new month can slide together.
class KalGridView : public UIView
{
public:
    KalGridView(std::shared_ptr<const KalLogic> logic, Weak<KalViewDelegate> delegate);

    // These show the month that the logic has moved to, and select its first day without reporting it.
    void slideUp() { slide(Direction::Following); }
    void slideDown() { slide(Direction::Previous); }
    void jumpToSelectedMonth() { slide(Direction::None); }
    bool transitioning() const { return transitioning_; }

    // Ignores a disabled day. A day that isn't on the sheet clears the selection.
    void selectDate(QDate date) { setSelectedTile(frontMonthView_->tileForDate(date)); }
    QDate selectedDate() const { return selectedTile_ ? selectedTile_->date() : QDate(); }
    void markTilesForDates(const QList<QDate> &dates) { frontMonthView_->markTilesForDates(dates); }
    // By default a day is reported as soon as it is touched.
    void setReactOnTouchesEnded(bool reacts) { reactOnTouchesEnded_ = reacts; }

    void touchesBegan(const UITouches &touches, const UIEvent &) override { receivedTouches(touches); }
    void touchesMoved(const UITouches &touches, const UIEvent &) override { receivedTouches(touches); }
    void touchesEnded(const UITouches &touches, const UIEvent &) override;
    void touchesCancelled(const UITouches &, const UIEvent &) override { setHighlightedTile(nullptr); }

private:
    enum class Direction { None, Following, Previous };

    std::shared_ptr<KalMonthView> addSheet();
    void choose(const KalTileView &tile, bool reports);
    void slide(Direction direction);
    double topOfIncomingSheet(Direction direction) const;
    KalTileView *touchedTile(const UITouches &touches);
    void receivedTouches(const UITouches &touches);
    void setSelectedTile(KalTileView *tile);
    void setHighlightedTile(KalTileView *tile);

    const std::shared_ptr<const KalLogic> logic_;
    const Weak<KalViewDelegate> delegate_;
    std::shared_ptr<KalMonthView> frontMonthView_, backMonthView_;
    KalTileView *selectedTile_ = nullptr, *highlightedTile_ = nullptr;
    bool transitioning_ = false;
    bool reactOnTouchesEnded_ = false;
};
