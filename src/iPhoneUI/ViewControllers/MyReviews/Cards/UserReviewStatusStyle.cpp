#include "iPhoneUI/ViewControllers/MyReviews/Cards/UserReviewStatusStyle.h"

#include "UI/DesignSystem/ResvanaColors.h"

QColor colorForReviewStatus(RZRUserReviewStatus status)
{
    switch (status) {
    case RZRUserReviewStatus::Invitation: return resvanaBrightBlueColor();
    case RZRUserReviewStatus::PendingApproval: return resvanaGreenColor();
    case RZRUserReviewStatus::Published: return resvanaGreenColor02();
    case RZRUserReviewStatus::None: break;
    }
    return Qt::black;
}

QString iconStringForReviewStatus(RZRUserReviewStatus status)
{
    switch (status) {
    case RZRUserReviewStatus::Invitation: return QChar(0xA013);
    case RZRUserReviewStatus::PendingApproval: return QChar(0xB0F8);
    case RZRUserReviewStatus::Published: return QChar(0xB188);
    case RZRUserReviewStatus::None: break;
    }
    return {};
}
