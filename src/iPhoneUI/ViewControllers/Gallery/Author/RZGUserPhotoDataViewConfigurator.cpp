/*
 * Copies a photo's author details into a view at once and then loads the avatar, which replaces
 * the initial when it arrives. One URLImage serves all calls.
 */
#include "iPhoneUI/ViewControllers/Gallery/Author/RZGUserPhotoDataViewConfigurator.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Support/CountryCode.h"
#include "Core/Support/Dates/EpochTime.h"
#include "Core/Support/WebURL.h"
#include "FoundationExtensions/StringUtilities.h"
#include "UI/ViewUtilities/ImageDrawing.h"

static QString countryAndDate(const RZGReviewPhotoInfo &info)
{
    QStringList parts{CountryCode(info.countryCode).name()};
    // A timestamp of 0 means that there is no date; formatted, it would show the start of the
    // epoch in 1970.
    if (info.timestamp != 0)
        parts += dayMonthYearText(dateFromEpochSeconds(info.timestamp));
    return joinedNonEmpty(parts, listSeparator());
}

RZGUserPhotoDataViewConfigurator::RZGUserPhotoDataViewConfigurator()
{
    avatar_->setShouldLoadRemoteImage(true);
}

void RZGUserPhotoDataViewConfigurator::setupView(const std::shared_ptr<RZGUserPhotoDataView> &view,
                                                 const RZGReviewPhotoInfo &info)
{
    view->setReviewerName(info.username);
    view->setReviewInfo(countryAndDate(info));
    view->setFlagImage(flagForCountry(info.countryCode));
    // Clears the picture of the previous author, which would otherwise stay during the load, or
    // for good if there is no URL.
    view->setAvatarImage({});
    avatar_->setUrl(webURL(QUrl(info.userAvatarURL)));
    if (avatar_->url().isEmpty())
        return;
    avatar_->loadWithCallback(guarded(
        view.get(), [view = view.get()](const UIImage &image, const Error &, bool) { view->setAvatarImage(image); }));
}
