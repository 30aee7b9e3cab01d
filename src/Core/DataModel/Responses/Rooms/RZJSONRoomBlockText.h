/*
 * Declares the texts of a room block, with add-ons and policies as lists of small objects and
 * facilities as plain strings.
 */
#pragma once

#include "Core/DataModel/Responses/RZJSONWrapper.h"

struct RZJSONRoomBlockTextAddon : RZJSONWrapper
{
    QString _class;
    QString content;

    const Fields &fields() const override;
};

struct RZJSONRoomBlockPolicy : RZJSONWrapper
{
    QString _class;
    QString content;
    /* An int with the default 0, unlike the string mealplan of RZJSONRoomBlock. */
    int mealplan_vector = 0;
    QString title;

    const Fields &fields() const override;
};

struct RZJSONRoomBlockText : RZJSONWrapper
{
    RZJSONList<RZJSONRoomBlockTextAddon> addons;
    QStringList facilities;
    RZJSONList<RZJSONRoomBlockPolicy> policies;
    QString room_desc;

    const Fields &fields() const override;
};
