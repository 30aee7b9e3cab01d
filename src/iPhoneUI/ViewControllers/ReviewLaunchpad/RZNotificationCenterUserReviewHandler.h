#pragma once

#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/RequestHandle.h"

class QString;
class UIViewController;

// Loads the review that a notification names, and shows it.
class RZNotificationCenterUserReviewHandler
{
public:
    // Returns false while another review is loading.
    bool openUserReviewWithID(const QString &reviewID, UIViewController &from);

private:
    LoadingToken loading_;
    RequestHandle request_;
};
