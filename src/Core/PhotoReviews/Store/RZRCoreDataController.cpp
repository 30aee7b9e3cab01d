/*
 * Keeps photo reviews, their photos and the transfers of those photos in one SQLite file, and
 * reads and changes them through a single context on the main queue. Lookups return objects of
 * that context, so a caller that changes one saves through managedObjectContext(). Transfers come
 * in two kinds, which are fetched apart and joined into one list.
 */
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"

#include "Core/PhotoReviews/Store/PhotoFiles.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Storage/AppFolders.h"

#include <QDir>

RZRCoreDataController &RZRCoreDataController::sharedController()
{
    return singleton<RZRCoreDataController>();
}

// The context is made from the store, so store_ must stay declared before context_.
RZRCoreDataController::RZRCoreDataController()
    : store_(ObjectStore::at(AppFolders::applicationSupport() + "/Reviews.sqlite",
                             {entity<RZRPhotoReview>("PhotoReview"), entity<RZRPhoto>("Photo"),
                              entity<RZRPhotoUploadTask>("PhotoUploadTask"),
                              entity<RZRTokenDownloadTask>("TokenDownloadTask")})),
      context_(store_->context(DispatchQueue::main()))
{
}

void RZRCoreDataController::open(std::function<void(const Error &)> completion) const
{
    // The lambda holds the store by shared pointer, so the store outlives the wait on the
    // background queue.
    DispatchQueue::background().async([store = store_, completion = std::move(completion)] {
        const Error error = store->error();
        DispatchQueue::main().async([=] { completion(error); });
    });
}

std::shared_ptr<RZRPhotoReview> RZRCoreDataController::photoReviewWithResvanaID(const QString &resvanaID,
                                                                                bool createIfNeeded)
{
    const qint64 userID = RequestIdentity::current().userID;
    for (const auto &review : allPhotoReviews()) {
        // A review with user 0 matches whoever asks. One with user 7 matches just user 7, so a
        // signed-out caller doesn't get it.
        const bool isOfAnotherUser = review->userID() != 0 && review->userID() != userID;
        if (review->resvanaID() == resvanaID && !isOfAnotherUser)
            return review;
    }
    if (!createIfNeeded)
        return nullptr;
    auto review = context_->make<RZRPhotoReview>();
    review->resvanaID = resvanaID;
    review->userID = userID;
    return review;
}

std::vector<std::shared_ptr<RZRPhotoReview>> RZRCoreDataController::allPhotoReviews() const
{
    return context_->fetch<RZRPhotoReview>();
}

std::shared_ptr<RZRPhoto> RZRCoreDataController::photoWithIdentifier(const QString &identifier) const
{
    return context_->first<RZRPhoto>(where("identifier") == identifier);
}

RZRCoreDataController::BackgroundTasks
RZRCoreDataController::backgroundTasksWithStartDateBeforeDate(const QDateTime &date,
                                                              RZRBackgroundTask::State state) const
{
    // The state is compared as its number. Uploads come before token requests in the result, which
    // isn't sorted by date across the two kinds.
    const Predicate matching = where("state") == int(state) && where("startDate") <= date;
    BackgroundTasks tasks;
    std::ranges::copy(context_->fetch<RZRPhotoUploadTask>(matching), std::back_inserter(tasks));
    std::ranges::copy(context_->fetch<RZRTokenDownloadTask>(matching), std::back_inserter(tasks));
    return tasks;
}

void RZRCoreDataController::reset()
{
    context_->reset();
    store_->removeFile();
    // The path for an empty identifier ends in "/ReviewPhotos/.jpg", which gives the folder to
    // delete. The deletion runs on the queue of the photo files, so pictures may still exist when
    // reset() returns.
    PhotoFiles::queue().async(
        [folder = QFileInfo(RZRPhoto::imagePathFor({})).path()] { QDir(folder).removeRecursively(); });
}
