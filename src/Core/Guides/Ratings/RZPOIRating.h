#pragma once

#include "Core/Guides/Places/RZLocationRecord.h"
#include "Platform/Storage/Encrypted.h"

// What a traveller thinks of a place in a guide.
struct RZPlainPOIRating
{
    RZLocationRecord place;
    qint64 userId = 0; // 0 when signed out
    // The reservation that unlocked the guide. Its invitation to review allows the rating.
    QString resvanaId = {};
    int rating = 0; // from 1 to 5
    bool isAnonymous = false;
    QString tip = {};
};

// A rating in the device's store. It stays after it was sent, so that its user doesn't rate the place again.
class RZPOIRating : public StoredObject
{
public:
    RZPlainPOIRating plain() const;
    void setPlain(const RZPlainPOIRating &rating);

    Stored<QString> poiType{this, "poiType"};
    Stored<qint64> poiId{this, "poiId"};
    Stored<qint64> userId{this, "userId"};
    Encrypted<QString> resvanaId{this, "resvanaId"};
    Stored<int> rating{this, "rating"};
    Stored<bool> anonymous{this, "anonymous"};
    Encrypted<QString> tip{this, "tip"};
    Stored<bool> sent{this, "sent"};
};
