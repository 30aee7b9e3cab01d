#pragma once

#include "Core/Support/Storage/RZMigrationAssistant.h"

// Earlier versions left the photos of the guides in the cache of images, from which they can disappear.
class FormerGuidePhotos : public GuidePhotosMigration
{
public:
    RZMigrationAssistant::PhotosMoved moveGuidesPhotosToDocuments() override;
};
