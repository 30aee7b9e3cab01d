#pragma once

#include "Core/DataModel/Responses/Destinations/RZJSONThemeSortDescriptorDescriptionParagraph.h"

struct RZJSONDestinationEndorsment : RZJSONWrapper
{
    qint64 count = 0;
    QString icon;
    QString name;
    QString name_for;

    const Fields &fields() const override;
};

struct RZJSONDestinationInfoAttribute : RZJSONWrapper
{
    QString icon;
    QString text;
    double value = 0;

    const Fields &fields() const override;
};

struct RZJSONDestinationInfo : RZJSONWrapper
{
    QVariantMap dest_info;
    qint64 endorsement_count = 0;
    QString endorsement_name;
    QString endorsement_name_for;
    QString main_endorsement_icon;
    bool is_in_user_favourites = false;
    QString location;
    RZJSONList<RZJSONDestinationEndorsment> other_top_endorsements;
    QMap<QString, std::shared_ptr<const RZJSONDestinationInfoAttribute>> sorting_fields;
    QUrl url_image;

    const Fields &fields() const override;
};

struct RZJSONThemeSortDescriptor : RZJSONWrapper
{
    QString name;
    QString key;
    RZJSONList<RZJSONThemeSortDescriptorDescriptionParagraph> description;

    const Fields &fields() const override;
};

// The destinations of one theme and the ways to sort them.
struct RZJSONThemeDetails : RZJSONWrapper
{
    bool show_indices = false;
    RZJSONList<RZJSONDestinationInfo> destinations;
    RZJSONList<RZJSONThemeSortDescriptor> sort;

    const Fields &fields() const override;
};
