/*
 * Works out how far a photo's upload has got from the records of its transfers, with no status
 * field for it. One completed upload makes uploaded() true, however many others failed.
 */
#include "Core/PhotoReviews/Store/RZRPhoto.h"

#include "Core/PhotoReviews/Store/PhotoFiles.h"
#include "Core/PhotoReviews/Store/RZRPhotoReview.h"
#include "Platform/Storage/AppFolders.h"

using State = RZRBackgroundTask::State;

template <class Task>
static std::vector<std::shared_ptr<Task>> filteredBackgroundTasks(std::vector<std::shared_ptr<Task>> tasks, State state)
{
    // The list came by value, so the photo's relation is untouched, and the remaining records keep
    // their order.
    std::erase_if(tasks, [state](const auto &task) { return task->state() != state; });
    return tasks;
}

std::vector<std::shared_ptr<RZRPhotoUploadTask>> RZRPhoto::photoUploadTasksWithState(State state) const
{
    return filteredBackgroundTasks(photoUploadTasks(), state);
}

std::vector<std::shared_ptr<RZRTokenDownloadTask>> RZRPhoto::tokenDownloadTasksWithState(State state) const
{
    return filteredBackgroundTasks(tokenDownloadTasks(), state);
}

bool RZRPhoto::uploaded() const
{
    return !photoUploadTasksWithState(State::Completed).empty();
}

bool RZRPhoto::uploading() const
{
    return !photoUploadTasksWithState(State::Running).empty();
}

bool RZRPhoto::downloadingToken() const
{
    return !tokenDownloadTasksWithState(State::Running).empty();
}

QString RZRPhoto::imagePathFor(const QString &identifier)
{
    // Pictures must lie directly in this folder, as RZRCoreDataController::reset() takes the
    // folder from this path and deletes it.
    return AppFolders::applicationSupport() + "/ReviewPhotos/" + identifier + ".jpg";
}

void RZRPhoto::loadImage(int longestSide, std::function<void(const QImage &)> completion) const
{
    PhotoFiles::load(imagePath(), longestSide, std::move(completion));
}
