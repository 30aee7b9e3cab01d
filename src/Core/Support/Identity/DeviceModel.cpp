/*
 * Looks up hardware identifiers in two fixed tables, one for display names and one for devices
 * without live blur. Both let unknown models through: the first returns the identifier itself, and
 * the second reports that blur is supported.
 */
#include "Core/Support/Identity/DeviceModel.h"

#include "Platform/Foundation/Device.h"

#include <QSet>

QString deviceModelName(const QString &machine)
{
    // An entry without a comma matches a whole device family.
    static const QHash<QString, QString> names = {
        {"iPhone1,1", "iPhone 1"},       {"iPhone1,2", "iPhone 3G"},      {"iPhone2", "iPhone 3GS"},
        {"iPhone3", "iPhone 4"},         {"iPhone4", "iPhone 4S"},        {"iPhone5,1", "iPhone 5"},
        {"iPhone5,2", "iPhone 5"},       {"iPhone5,3", "iPhone 5C"},      {"iPhone5,4", "iPhone 5C"},
        {"iPhone6", "iPhone 5S"},        {"iPhone7,1", "iPhone 6 Plus"},  {"iPhone7,2", "iPhone 6"},
        {"iPhone8,1", "iPhone 6s"},      {"iPhone8,2", "iPhone 6s Plus"}, {"iPad1", "iPad 1"},
        {"iPad2,1", "iPad 2"},           {"iPad2,4", "iPad 2"},           {"iPad2,2", "iPad 2 (3G)"},
        {"iPad2,3", "iPad 2 (3G)"},      {"iPad2,5", "iPad mini"},        {"iPad2,6", "iPad mini (3G)"},
        {"iPad2,7", "iPad mini (3G)"},   {"iPad3,1", "iPad 3"},           {"iPad3,2", "iPad 3 (3G)"},
        {"iPad3,3", "iPad 3 (3G)"},      {"iPad3,4", "iPad 4"},           {"iPad3,5", "iPad 4 (3G)"},
        {"iPad3,6", "iPad 4 (3G)"},      {"iPad4,1", "iPad Air"},         {"iPad4,2", "iPad Air (3G)"},
        {"iPad4,3", "iPad Air (3G)"},    {"iPad4,4", "iPad mini 2"},      {"iPad4,5", "iPad mini 2 (3G)"},
        {"iPad4,6", "iPad mini 2 (3G)"}, {"iPad4,7", "iPad mini 3"},      {"iPad4,8", "iPad mini 3 (3G)"},
        {"iPad4,9", "iPad mini 3 (3G)"}, {"iPad5,3", "iPad Air 2"},       {"iPad5,4", "iPad Air 2 (3G)"},
        {"iPad6,7", "iPad Pro"},         {"iPad6,8", "iPad Pro (3G)"},    {"iPad6,3", "iPad Pro 9"},
        {"iPad6,4", "iPad Pro 9 (3G)"},  {"iPod1", "iPod touch 1"},       {"iPod2", "iPod touch 2"},
        {"iPod3", "iPod touch 3"},       {"iPod4", "iPod touch 4"},       {"iPod5", "iPod touch 5"},
    };
    // These are processor architectures rather than model identifiers, so they are handled before
    // the table.
    if (machine == QLatin1String("i386") || machine == QLatin1String("x86_64"))
        return QStringLiteral("iOS Simulator");
    // The part before the comma is tried first, then the whole identifier, then the identifier is
    // returned as it is. "iPhone3,2" is found as "iPhone3", "iPhone7,2" only as a whole, and
    // "iPhone8,4" not at all. The part is compared in full, so "iPhone10,1" doesn't match an
    // "iPhone1" entry. A new entry without a comma takes precedence over all entries of its family
    // that have one.
    return names.value(machine.section(',', 0, 0), names.value(machine, machine));
}

bool blurSupported(const QString &machine)
{
    // Unlike the names above, these match only the whole identifier, so each variant needs its own
    // entry: "iPad2,4" is listed, and "iPad2,5" therefore supports blur.
    static const QSet<QString> tooSlow = {
        "iPad",      "iPad1,1", "iPhone1,1", "iPhone1,2", "iPhone2,1", "iPhone3,1", "iPhone3,2",
        "iPhone3,3", "iPod1,1", "iPod2,1",   "iPod2,2",   "iPod3,1",   "iPod4,1",   "iPad2,1",
        "iPad2,2",   "iPad2,3", "iPad2,4",   "iPad3,1",   "iPad3,2",   "iPad3,3",
    };
    return !tooSlow.contains(machine);
}

bool isBlurAvailable()
{
    return !Device::reducesTransparency() && blurSupported();
}
