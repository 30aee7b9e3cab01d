#include "Core/DataModel/Responses/Destinations/RZJSONThemeSortDescriptorDescriptionParagraph.h"

const Fields &RZJSONThemeSortDescriptorDescriptionParagraph::fields() const
{
    using Self = RZJSONThemeSortDescriptorDescriptionParagraph;
    static const Fields table = RZJSONWrapper::fields().with({
        field("icon", &Self::icon),
        field("text", &Self::text).required(),
    });
    return table;
}
