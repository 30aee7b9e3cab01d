/*
 * Declares a view that pairs a check-in with a check-out and restyles each on every update. The
 * font and colour arguments fall back to defaults on each call, so an earlier custom style does
 * not carry over.
 */
#pragma once

#include "Platform/Text/UIFont.h"
#include "Platform/Views/UIView.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QDate>

class RZSimpleDateView;

// The check-in and the check-out side by side. Shown only in the catalogue.
class RZCalendarHeaderDatesView : public UIView
{
public:
    explicit RZCalendarHeaderDatesView(const QRectF &frame = {});

    // The pointer cannot be replaced through this reference, but the date view behind it can be
    // configured. RZSimpleDateView is only forward declared here, so callers need its header.
    const std::shared_ptr<RZSimpleDateView> &checkinDateView() const { return checkinDateView_; }
    const std::shared_ptr<RZSimpleDateView> &checkoutDateView() const { return checkoutDateView_; }

    void updateCheckinDate(QDate date, const UIFont &withFont = resvanaSubtitleLight(),
                           const QColor &withColor = resvanaGrayColor01());
    void updateCheckoutDate(QDate date, const UIFont &withFont = resvanaSubtitleLight(),
                            const QColor &withColor = resvanaGrayColor01());
    // Shows a text instead of a date.
    void updateCheckinDateText(const QString &text, const UIFont &withFont = resvanaSubtitleLight(),
                               const QColor &withColor = resvanaGrayColor01());
    void updateCheckoutDateText(const QString &text, const UIFont &withFont = resvanaSubtitleLight(),
                                const QColor &withColor = resvanaGrayColor01());

private:
    // Created in the constructor and not replaced afterwards, so the update methods use them
    // without null checks.
    std::shared_ptr<RZSimpleDateView> checkinDateView_, checkoutDateView_;
};
