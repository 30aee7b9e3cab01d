#pragma once

#include <QString>

#include <vector>

// A place where the attraction pass is accepted.
struct RZPassAttractionInfo
{
    QString name;
    QString iconName; // of a bundled image
    QString address;
    QString openingHoursString;
    QString passNote; // what the pass gives there
};

// The same for every reservation.
std::vector<RZPassAttractionInfo> passAttractions();
