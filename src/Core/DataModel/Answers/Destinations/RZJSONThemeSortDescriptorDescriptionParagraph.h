/*
 * Pairs a paragraph's text with its icon, as read from JSON.
 */
#pragma once

#include "Core/DataModel/Answers/RZJSONWrapper.h"

struct RZJSONThemeSortDescriptorDescriptionParagraph : RZJSONWrapper
{
    QString icon;
    QString text;

    const Fields &fields() const override;
};
