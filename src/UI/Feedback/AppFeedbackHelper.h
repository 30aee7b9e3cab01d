#pragma once

#include <QString>

// Opens a mail to the feedback mailbox, with the details of the application and the device that support needs.
struct AppFeedbackHelper
{
    static void showAppFeedbackMailComposer(const QString &resvanaID = {});
};
