/*
 * Compares a guide's record with fixed lists of expected keys and returns the dotted paths of
 * those that are absent. It checks the top level first, then the overview and the endorsement, and
 * finally each entry in the lists of places. Only presence counts: a key with a null or empty
 * value isn't reported.
 */
#include "Core/Guides/Content/RZTravelGuidePayloadValidation.h"

#include "Core/Guides/Places/GuideRecordValues.h"

namespace {

const QStringList guideKeys{"b_city_overview", "b_districts",          "b_insider_tips", "b_landmarks",
                            "b_restaurants",   "b_endorsement",        "b_boundaries",   "b_maps",
                            "b_image_zip",     "b_city_transportation"};
const QStringList overviewKeys{"b_city_photos",   "b_city_name",       "co_desc_short",     "b_co_local_currency",
                               "b_co_local_lang", "b_co_phone_prefix", "b_co_local_tz_gmt", "b_header",
                               "header",          "b_co_greeting",     "co_voltage",        "b_city_ufi",
                               "co_socket"};
const QStringList endorsementKeys{"b_endorsement_rate", "b_endorsement_items"};

// Pairs the key of a list with the keys that each of its entries should have. The list's key also
// becomes the first part of the reported path.
const std::pair<const char *, QStringList> placeKeys[] = {
    {"b_districts",
     {"b_dist_photos", "b_dist_name", "dist_desc_short", "b_dist_latitude", "b_dist_longitude", "b_dist_id",
      "b_dist_polygon", "b_id"}},
    {"b_insider_tips",
     {"tip_name", "b_tip_contributor_photos", "b_tip_contributor_name", "tip_description", "b_tip_opening_hours",
      "b_tip_latitude", "b_tip_longitude", "tip_contributor_about", "b_opening_hours", "b_id", "b_tip_id", "b_name"}},
    {"b_landmarks",
     {"b_lm_photos", "b_landmark_type_name", "b_lm_type_name", "b_lm_type", "lm_desc_medium", "b_lm_latitude",
      "b_lm_longitude", "b_lm_id", "b_lm_opening_hours", "b_lm_opening_hours_denorm", "lm_opening_url",
      "lm_opening_hours", "b_id", "b_name", "lm_name", "b_lm_themes"}},
    {"b_restaurants",
     {"b_rest_opening_hours_denorm", "b_rest_opening_hours", "b_rest_cuisines", "b_rest_name", "b_rest_price",
      "b_rest_latitude", "b_rest_longitude", "b_rest_id", "b_rest_url", "b_rest_phone", "b_rest_address", "b_id",
      "b_name"}},
    {"b_endorsement_items", {"b_end_id", "b_end_name", "b_end_clicks"}},
};

// Adds each absent key once, however many entries lack it: three landmarks without "b_lm_id" give
// a single "b_landmarks.b_lm_id". The path must end with its dot, or be empty for the top level.
void addMissing(const QVariantMap &record, const QStringList &keys, const QString &path, QStringList &missing)
{
    for (const QString &key : keys) {
        if (!record.contains(key) && !missing.contains(path + key))
            missing += path + key;
    }
}

} // namespace

QStringList missingGuideKeys(const QVariantMap &record)
{
    QStringList missing;
    addMissing(record, guideKeys, {}, missing);
    addMissing(guideDictionary(record, "b_city_overview"), overviewKeys, "b_city_overview.", missing);
    const QVariantMap endorsement = guideDictionary(record, "b_endorsement");
    addMissing(endorsement, endorsementKeys, "b_endorsement.", missing);
    for (const auto &[list, keys] : placeKeys) {
        // "b_endorsement_items" is nested in the endorsement, so a list that isn't at the top
        // level is looked up there. An empty list yields no paths for its entries; a missing
        // top-level one is already reported through guideKeys.
        for (const QVariantMap &entry : guideDictionaries(record.contains(list) ? record : endorsement, list))
            addMissing(entry, keys, list + QStringLiteral("."), missing);
    }
    // The order is that of the checks, not alphabetical.
    return missing;
}
