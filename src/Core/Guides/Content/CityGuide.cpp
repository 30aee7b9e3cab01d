/*
 * Answers questions about one city's guide by combining the catalogue's entry with the traveller's
 * stay. What the stay knows comes first, and the city's own data fills in where there is no stay
 * or it lacks the value. The photo also depends on which files are on the device and whether it is
 * online.
 */
#include "Core/Guides/Content/CityGuide.h"

#include "Core/Guides/Files/GuideFiles.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/WebURL.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/URLLoading/NetworkMonitor.h"

#include <QFile>

#include <algorithm>

const QStringList &CityGuide::guideLanguages() const
{
    // Returns a reference into this object, so it is valid only as long as the CityGuide.
    return resvana && !resvana->guideLanguages.isEmpty() ? resvana->guideLanguages : city.languages;
}

bool CityGuide::isCurrentLanguageAvailable() const
{
    QVariantMap data{{"ufi", city.cityUFI}, {"ufi_name", city.cityName}};
    // With variant 0 the answer is false whatever languages are listed.
    if (guideLanguages().isEmpty() || trackVariant("guides_alternative_languages") == 0) {
        EventLog::skrell("guides_language_unavailable_no_langs", data);
        return false;
    }
    const LanguageCode current = ResvanaI18N::currentLanguageCode();
    if (std::ranges::any_of(guideLanguages(), [&](const QString &each) { return LanguageCode(each) == current; }))
        return true;
    data.insert("current_language", current.code());
    data.insert("guide_languages", guideLanguages());
    EventLog::skrell("guides_language_unavailable", data);
    return false;
}

CLLocationCoordinate2D CityGuide::startingPoint() const
{
    if (!resvana)
        return city.location;
    // A default-constructed coordinate stands for an unknown position; it is logged and the city's
    // location is used.
    if (resvana->hotelLocation != CLLocationCoordinate2D())
        return resvana->hotelLocation;
    EventLog::skrell("coordinates_are_empty");
    return city.location;
}

QUrl CityGuide::hotelPhotoURL() const
{
    const QString address = resvana ? resvana->hotelImagePath : QString();
    QString file = offlinePhotoPath(city.cityUFI, address);
    // A guide that was downloaded for a less sharp screen has a smaller photo.
    if (!QFile::exists(file) && !NetworkMonitor::state().isOnline())
        file = offlinePhotoPath(city.cityUFI, QString(address).replace("max600", "max300"));
    // The smaller file is tried only offline, since online the server can supply the full size.
    // With neither file present, the result is the server's address even when offline.
    return !file.isEmpty() && QFile::exists(file) ? QUrl::fromLocalFile(file) : webURL(QUrl(address));
}
