/*
 * Builds a pass archive in memory from the values that the server sent for a reservation.
 * passContent turns them into the structure of pass.json, walletPass adds the icon in three scales
 * and a manifest with a checksum for each of these files, and then zips them all. The manifest is
 * made last, because it has to cover the finished content of the others and can't list itself.
 */
#include "Core/Confirmation/Details/WalletPass.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/TypedValues.h"
#include "Platform/Archives/ZipArchive.h"
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/ImageEncoding.h"

#include <QCryptographicHash>
#include <QJsonDocument>

namespace {

// The key is a fixed identifier that must differ from the others in the pass, while the label is
// translated for display.
QVariantMap passField(const char *key, TranslationTag label, const QString &value)
{
    return {{"key", key}, {"label", translatedStringForTag(label)}, {"value", value}};
}

QVariantMap passContent(const QVariantMap &values, const CLLocationCoordinate2D &place, const QTimeZone &zone)
{
    // Both dates are read as ISO text; anything else gives an invalid date.
    const QDate checkin = QDate::fromString(stringForKey(values, "checkin"), Qt::ISODate);
    const QDate checkout = QDate::fromString(stringForKey(values, "checkout"), Qt::ISODate);
    const QString number = stringRepresentationForKey(values, "id"), name = stringForKey(values, "hotel_name");
    // The QR code carries just the reservation number, which is also given as readable text.
    const QVariantMap code{
        {"format", "PKBarcodeFormatQR"}, {"message", number}, {"messageEncoding", "utf-8"}, {"altText", number}};
    const QVariantMap fields{
        {"primaryFields", QVariantList{QVariantMap{{"key", "hotel"}, {"value", name}}}},
        {"secondaryFields",
         QVariantList{passField("checkin", "check_in"_tag, weekdayDateText(checkin)),
                      passField("checkout", "check_out"_tag, weekdayDateText(checkout))}},
        {"auxiliaryFields",
         QVariantList{passField("number", "resvana_number"_tag, number),
                      passField("pincode", "pincode"_tag, stringRepresentationForKey(values, "pincode"))}},
        {"backFields",
         QVariantList{QVariantMap{{"key", "address"}, {"value", stringForKey(values, "hotel_full_address")}},
                      passField("telephone", "telephone"_tag, stringForKey(values, "hotel_telephone"))}},
    };
    // The pass becomes relevant when the check-in day starts and expires when the check-out day
    // ends, both in the given zone, so it lasts through the day of departure wherever the device
    // is.
    QVariantMap pass{
        {"formatVersion", 1},
        {"passTypeIdentifier", "pass." + Bundle::main()->identifier()},
        {"teamIdentifier", Bundle::main()->info().value("MerchantReference")},
        {"serialNumber", number},
        {"organizationName", translatedStringForTag("app_name")},
        {"description", translatedStringForTag("cal_event_title", name)},
        {"foregroundColor", "rgb(255, 255, 255)"},
        {"labelColor", "rgb(255, 255, 255)"},
        {"backgroundColor", "rgb(0, 53, 128)"},
        {"relevantDate", checkin.startOfDay(zone).toString(Qt::ISODate)},
        {"expirationDate", checkout.endOfDay(zone).toString(Qt::ISODate)},
        {"barcodes", QVariantList{code}},
        {"barcode", code}, // for older readers
        {"generic", fields},
    };
    // A default coordinate counts as unknown. It is left out, so that the pass isn't tied to a
    // place that has nothing to do with the stay.
    if (place != CLLocationCoordinate2D())
        pass["locations"] = QVariantList{QVariantMap{{"latitude", place.latitude}, {"longitude", place.longitude}}};
    return pass;
}

QByteArray json(const QVariantMap &content)
{
    return QJsonDocument::fromVariant(content).toJson();
}

} // namespace

QByteArray walletPass(const QVariantMap &values, const CLLocationCoordinate2D &place, const QTimeZone &zone)
{
    QList<ZipEntry> files{{"pass.json", json(passContent(values, place, zone))}};
    // The "@2x" and "@3x" suffixes tell a wallet which icon suits the density of its screen.
    for (const auto &[name, scale] : {std::pair("icon.png", 1), {"icon@2x.png", 2}, {"icon@3x.png", 3}})
        files << ZipEntry{name, pngData(Bundle::main()->image("icon", scale, {29, 29}))};
    QVariantMap checksums;
    // Hashes the same bytes that go into the archive. A file changed or added after this loop
    // would no longer match the manifest.
    for (const ZipEntry &file : files)
        checksums.insert(file.name, QCryptographicHash::hash(file.content, QCryptographicHash::Sha1).toHex());
    files << ZipEntry{"manifest.json", json(checksums)};
    return zipped(files);
}
