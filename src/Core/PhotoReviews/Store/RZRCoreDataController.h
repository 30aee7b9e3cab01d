#pragma once

#include "Core/PhotoReviews/Store/RZRPhotoReview.h"
#include "Platform/Storage/ObjectContext.h"

// The store of photo reviews and of the transfers that upload them. Main thread only. Lookups that fail find nothing.
class RZRCoreDataController
{
public:
    using BackgroundTasks = std::vector<std::shared_ptr<RZRBackgroundTask>>;

    static RZRCoreDataController &sharedController();
    RZRCoreDataController();

    const std::shared_ptr<ObjectContext> &managedObjectContext() const { return context_; }
    // Opens the file without blocking the main thread. Lookups also open it.
    void open(std::function<void(const Error &)> completion) const;

    // The current user's, or one that was made while signed out. A new review isn't saved yet.
    std::shared_ptr<RZRPhotoReview> photoReviewWithResvanaID(const QString &resvanaID, bool createIfNeeded = false);
    std::vector<std::shared_ptr<RZRPhotoReview>> allPhotoReviews() const;
    std::shared_ptr<RZRPhoto> photoWithIdentifier(const QString &identifier) const;

    // The transfers of either kind in that state which started at the date or before.
    BackgroundTasks backgroundTasksWithStartDateBeforeDate(const QDateTime &date, RZRBackgroundTask::State state) const;

    // Deletes everything, the pictures included.
    void reset();

private:
    const std::shared_ptr<ObjectStore> store_;
    const std::shared_ptr<ObjectContext> context_;
};
