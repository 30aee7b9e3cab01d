/*
 * Supplies the tables for a review's photos and for the guest details that accompany them. Each
 * entry in "photo" becomes an object with one string for each size and an id.
 */
#include "Core/DataModel/Responses/Reviews/RZJSONHotelReviewsPhotosDescription.h"

const Fields &RZJSONHotelReviewsPhotos::fields() const
{
    using Self = RZJSONHotelReviewsPhotos;
    static const Fields table = RZJSONWrapper::fields().with({
        field("max300", &Self::max300),
        field("max600", &Self::max600),
        field("max1280x900", &Self::max1280x900),
        field("square60", &Self::square60),
        field("square90", &Self::square90),
        field("square150", &Self::square150),
        field("square200", &Self::square200),
        field("photo_id", &Self::photo_id),
    });
    return table;
}

const Fields &RZJSONHotelReviewsPhotosDescription::fields() const
{
    using Self = RZJSONHotelReviewsPhotosDescription;
    // A single photo dictionary in place of a list is accepted and becomes a list of one.
    static const Fields table = RZJSONWrapper::fields().with({
        field("hotel_id", &Self::hotel_id),
        field("guest_name", &Self::guest_name),
        field("guest_countrycode", &Self::guest_countrycode),
        field("review_avatar_url", &Self::review_avatar_url),
        field("review_completed_epoch", &Self::review_completed_epoch),
        field("anonymous", &Self::anonymous),
        field("photo", &Self::photo),
    });
    return table;
}
