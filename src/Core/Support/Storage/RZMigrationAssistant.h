#pragma once

#include <functional>

// Brings what older versions stored into the place where it is looked for now. Started at each launch; once it has
// succeeded it does nothing more.
class RZMigrationAssistant
{
public:
    enum class PhotosMoved { NothingToMove, Successful, MissingPhotos };

    // The store of city guides moves their photos into the documents folder.
    explicit RZMigrationAssistant(std::function<PhotosMoved()> moveGuidesPhotosToDocuments)
        : moveGuidesPhotos_(std::move(moveGuidesPhotosToDocuments))
    {
    }

    void startAsynchronousMigration() const;

private:
    std::function<PhotosMoved()> moveGuidesPhotos_;
};
