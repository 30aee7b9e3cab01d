#pragma once

#include <functional>

// Migrates data stored by older versions. Runs at each launch until it has succeeded once.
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

// Plugged in by the store of city guides. Without that store there are no photos to move.
class GuidePhotosMigration
{
public:
    virtual ~GuidePhotosMigration() = default;
    // Runs on a background queue.
    virtual RZMigrationAssistant::PhotosMoved moveGuidesPhotosToDocuments()
    {
        return RZMigrationAssistant::PhotosMoved::NothingToMove;
    }
};
