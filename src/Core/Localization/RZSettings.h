#pragma once

#include "Core/Support/LanguageCode.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Text/ParagraphStyle.h"

// Posted after the user has chosen another unit for distances.
inline const QString RZDistanceUnitChange = QStringLiteral("RZDistanceUnitChange");

enum class DistanceUnit { Kilometres, Miles };

// What the user has chosen for the whole application, and what follows from it; the currency is CurrencyManager's. Each
// key can be observed. Choices are made on the main thread.
class RZSettings : public Object
{
public:
    static const std::shared_ptr<RZSettings> &shared();

    LanguageCode languageCode() const;
    void setLanguageCode(const LanguageCode &language);
    // The application's language decides, not the machine's.
    bool isRTL() const;
    TextAlignment naturalTextAlignment() const;
    TextAlignment reverseTextAlignment() const;

    // Until the user chooses, as it is usual where the device is set up for.
    DistanceUnit distanceUnit() const;
    void setDistanceUnit(DistanceUnit unit);
    bool useMiles() const { return distanceUnit() == DistanceUnit::Miles; }

    // Until the user chooses, as it is usual in their country.
    bool useFahrenheit() const;
    void setUseFahrenheit(bool use);

    // A label with a price that was made in one mode isn't used in another.
    int priceDisplayMode() const;
    void setPriceDisplayMode(int mode);

    const Fields &fields() const override;

private:
    RZSettings();

    Subscription languageChanges_;
};
