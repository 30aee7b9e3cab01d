#pragma once

#include "Core/Support/LanguageCode.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Text/ParagraphStyle.h"

// Posted after the user has chosen another unit for distances.
inline const QString RZDistanceUnitChange = QStringLiteral("RZDistanceUnitChange");

enum class UISemanticContentAttribute;
enum class DistanceUnit { Kilometres, Miles };

// Application-wide user settings; the currency is in CurrencyManager. Each key is observable. Set values on the main
// thread.
class RZSettings : public Object
{
public:
    static const std::shared_ptr<RZSettings> &shared();

    LanguageCode languageCode() const;
    void setLanguageCode(const LanguageCode &language);
    // Depends on the application's language, not the system's.
    bool isRTL() const;
    TextAlignment naturalTextAlignment() const;
    TextAlignment reverseTextAlignment() const;
    UISemanticContentAttribute naturalSemanticContentAttribute() const;
    UISemanticContentAttribute reverseSemanticContentAttribute() const;

    // Defaults to the unit of the device's region.
    DistanceUnit distanceUnit() const;
    void setDistanceUnit(DistanceUnit unit);
    bool useMiles() const { return distanceUnit() == DistanceUnit::Miles; }

    // Defaults to the scale of the user's country.
    bool useFahrenheit() const;
    // `context` names the screen for analytics, such as "settings".
    void setUseFahrenheit(bool use, const QString &context);

    // Price labels created in one mode aren't reused in another.
    int priceDisplayMode() const;
    void setPriceDisplayMode(int mode);

    const Fields &fields() const override;

private:
    RZSettings();
    void updateIsRTLIfNeeded();

    bool announcedRTL_ = isRTL();
    Subscription languageChanges_;
};
