#pragma once

#include <QString>

#include <map>
#include <vector>

struct WorldProperty;

// The facts of a guest review that the property's scores are computed from. Its texts and author follow from the seed.
struct WorldReview
{
    qint64 id = 0;
    quint64 seed = 0;
    int ageInDays = 0;
    int tenths = 0;    // the score, out of 100
    QString guestType; // with blanks: "solo traveller"
    bool isBusiness = false;

    double score() const { return tenths / 10.0; }

    // Newest first. Their average is the property's score, and so is that of the business travellers alone.
    static std::vector<WorldReview> of(const WorldProperty &property);
    // By question, such as "hotel_clean": how far its score is above the property's. All guests agree on that.
    static std::map<QString, double> strengths(const WorldProperty &property);
};
