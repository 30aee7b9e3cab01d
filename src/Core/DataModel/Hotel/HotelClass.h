/*
 * Holds a star rating and derives the names of its images, storing a rating outside the accepted
 * range as none.
 */
#pragma once

#include <QString>

// A property's star rating; 0 for none. Unofficial ratings are estimates and are shown as circles.
class HotelClass
{
public:
    HotelClass() = default;
    // The upper limit leaves a little room above five stars: 5.25 is kept, while 5.3 and -1 both
    // become 0.
    explicit HotelClass(float value, bool isEstimated = false)
        : value_(value < 0 || value > 5.25f ? 0 : value), isEstimated_(isEstimated)
    {
    }

    int valueAsInteger() const { return int(value_); }
    double valueAsFloat() const { return value_; }
    bool isEstimated() const { return isEstimated_; }

    QString starImageName() const { return starImageWithPostFix(isEstimated_ ? "circle" : "star"); }
    QString starImageNameLight() const { return starImageWithPostFix(isEstimated_ ? "circle_light" : "star_light"); }

    friend bool operator==(const HotelClass &, const HotelClass &) = default;

private:
    // "3-5star"
    QString starImageWithPostFix(const char *postfix) const
    {
        // Only a remainder above a quarter adds the half: 3.25 gives "3star", but 3.5 and 3.9 both
        // give "3-5star".
        const bool isHalfMore = value_ - float(valueAsInteger()) > 0.25f;
        return QString::number(valueAsInteger()) + (isHalfMore ? "-5" : "") + postfix;
    }

    float value_ = 0;
    bool isEstimated_ = false;
};
