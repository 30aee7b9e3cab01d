/*
 * Defines a geocoder that answers through a delegate, with an empty result as its built-in answer;
 * subclasses can override find() and reach the delegate through delegate().
 */
#pragma once

#include "Core/Locating/GeocoderLocation.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Weak.h"

// The delegate's methods mention the geocoder before its definition.
class Geocoder;

class GeocoderDelegate
{
public:
    virtual ~GeocoderDelegate() = default;
    virtual void geocoderFinishedWithResults(Geocoder &, const std::vector<GeocoderLocation> &) = 0;
    virtual void geocoderDidFailWithError(Geocoder &, const Error &) {}
};

// Forward geocoding for route planning. It has no backing service and always returns no results.
class Geocoder
{
public:
    virtual ~Geocoder() = default;

    void setDelegate(Weak<GeocoderDelegate> delegate) { delegate_ = std::move(delegate); }
    const QString &location() const { return location_; }
    void setLocation(const QString &location) { location_ = location; }

    // Answers before it returns, so the delegate must be ready for the callback inside its own
    // call. Without a delegate, nothing happens.
    virtual void find(const QString &)
    {
        if (delegate_)
            delegate_->geocoderFinishedWithResults(*this, {});
    }
    void cancel() { location_ = {}; }

protected:
    GeocoderDelegate *delegate() const { return delegate_.get(); }

private:
    Weak<GeocoderDelegate> delegate_;
    QString location_;
};
