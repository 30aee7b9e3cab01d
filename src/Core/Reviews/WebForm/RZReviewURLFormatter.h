#pragma once

#include <QUrl>

// The addresses of the web review form.
class RZReviewURLFormatter
{
public:
    static QUrl formURL(const QString &reviewInvitationID);
    // Makes a tablet get the markup for phones.
    static QUrl forceMDotTemplateURL(const QUrl &url);
    // Whether the page belongs to the form's web site.
    static bool isOnSiteOfForm(const QUrl &url, const QUrl &form);
    // Whether it is the page that confirms a submitted review.
    static bool isConfirmationURL(const QUrl &url, const QUrl &form);
};
