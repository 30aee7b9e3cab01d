/*
 * Gives each review status its colour and its icon. Neither switch has a default, so a compiler
 * can warn when a new status is missing from one of them.
 */
#include "iPhoneUI/ViewControllers/MyReviews/Cards/UserReviewStatusStyle.h"

#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/ResvanaColors.h"

QColor colorForReviewStatus(RZRUserReviewStatus status)
{
    switch (status) {
    case RZRUserReviewStatus::Invitation: return resvanaBrightBlueColor();
    case RZRUserReviewStatus::PendingApproval: return resvanaGreenColor();
    case RZRUserReviewStatus::Published: return resvanaGreenColor02();
    case RZRUserReviewStatus::None: break;
    }
    // None ends up here, as would a value outside the enum.
    return Qt::black;
}

QString iconStringForReviewStatus(RZRUserReviewStatus status)
{
    switch (status) {
    case RZRUserReviewStatus::Invitation: return IconGlyph::pencil;
    case RZRUserReviewStatus::PendingApproval: return IconGlyph::alarmClock;
    case RZRUserReviewStatus::Published: return IconGlyph::check;
    case RZRUserReviewStatus::None: break;
    }
    // Without an icon the caller gets an empty string to show.
    return {};
}
