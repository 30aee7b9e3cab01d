#pragma once

#include "Core/Stores/Results/Filters/HotelLocalFilter.h"

// Keeps properties whose name contains the text, ignoring case and accents.
class HotelFilterName : public HotelLocalFilter
{
public:
    const Fields &fields() const override;
    HotelFilterType filterType() const override { return HotelFilterType::Name; }
    bool isFiltering() const override { return !folded_.isEmpty(); }
    bool hotelIsRelevant(const Hotel &hotel) const override;
    void reset() override { setNamePattern({}); }
    QVariant serialized() const override { return namePattern_; }
    void restore(const QVariant &serialized) override { setNamePattern(serialized.toString()); }

    const QString &namePattern() const { return namePattern_; }
    void setNamePattern(const QString &pattern);

private:
    bool matches(const QString &name) const;

    QString namePattern_;
    QString folded_; // normalized for comparison
    // Normalizing costs more than all other filters together, and the names are checked again for every key.
    mutable QHash<QString, QString> foldedNames_;
};
