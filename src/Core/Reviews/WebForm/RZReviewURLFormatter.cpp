/*
 * Builds the address of the web review form and recognises pages that belong to it. The checks
 * compare a page with the form's address instead of a fixed host, so they hold for whichever
 * server supplied the form.
 */
#include "Core/Reviews/WebForm/RZReviewURLFormatter.h"

#include "Core/Networking/ServerURLFunctions.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"

#include <QUrlQuery>

QUrl RZReviewURLFormatter::formURL(const QString &reviewInvitationID)
{
    const QUrl url = ServerURLFunctions::reviewPageURL(reviewInvitationID);
    return trackVariant("ugc_review_webform_markup_fix") != 0 ? forceMDotTemplateURL(url) : url;
}

QUrl RZReviewURLFormatter::forceMDotTemplateURL(const QUrl &url)
{
    if (!Device::isTablet())
        return url;
    QUrlQuery query(url);
    query.addQueryItem("stid", webSiteIdentifier());
    QUrl forced = url;
    forced.setQuery(query);
    return forced;
}

bool RZReviewURLFormatter::isOnSiteOfForm(const QUrl &url, const QUrl &form)
{
    return url.scheme() == form.scheme() && url.authority() == form.authority();
}

bool RZReviewURLFormatter::isConfirmationURL(const QUrl &url, const QUrl &form)
{
    // Only the name before the first dot counts, so reviewsubmitted.en.html matches too.
    return isOnSiteOfForm(url, form) && url.fileName(QUrl::FullyEncoded).section(u'.', 0, 0) == u"reviewsubmitted";
}
