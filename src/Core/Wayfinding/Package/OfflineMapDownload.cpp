/*
 * Downloads the routing graph of a property and, unless only that is wanted, its map, then
 * installs them and answers the waiting callers together. Each loaded file passes through
 * fileDidLoad(), which installs it on the background queue, to fileDidEnd() on the main queue; a
 * failed transfer goes there directly. The last file to end triggers finish(). An empty list of
 * callers means that the download is over or cancelled, so addCaller() must come before start().
 */
#include "Core/Wayfinding/Package/OfflineMapDownload.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Downloads/DownloadFolders.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/PercentText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Wayfinding/Package/OfflineMapStore.h"
#include "Core/Wayfinding/Tracking/WayfinderTracking.h"
#include "Platform/URLLoading/URLError.h"

#include <algorithm>

OfflineMapDownload::OfflineMapDownload(std::shared_ptr<const RZCompletedResvana> resvana, bool jsonOnly,
                                       std::function<void()> ended)
    : resvana_(std::move(resvana)), ended_(std::move(ended)),
      folder_(templateForDownloadFolder(OfflineMapStore::getSavePathMainDirectory()))
{
    const QUrl &map = resvana_->wayfinderMapURL;
    // The graph's address is derived from the map's: one that ends in 123.mbtiles gives
    // 123.json.zip.
    files_.push_back({QUrl(map.toString().replace(".mbtiles", ".json.zip")), OfflineMapStore::installJSON});
    if (!jsonOnly)
        files_.push_back({map, OfflineMapStore::installMap});
}

void OfflineMapDownload::start()
{
    for (File &file : files_)
        start(file, folder_.filePath(file.address.fileName()));
}

void OfflineMapDownload::start(File &file, const QString &path)
{
    // The references to `file` in these callbacks hold because files_ is a list that doesn't
    // change after the constructor.
    const auto advanced = [this, &file](qint64 written, qint64 expected) {
        file.written = written;
        file.expected = expected;
        showProgress();
    };
    const auto loaded = [this, &file, path](const Error &error) {
        error ? fileDidEnd(file, error) : fileDidLoad(file, path);
    };
    file.transfer = FileTransfer::start(file.address, path, TransferNetwork::Any, {advanced, guarded(this, loaded)});
}

void OfflineMapDownload::fileDidLoad(File &file, const QString &path)
{
    const auto stored = guarded(this, [this, &file](const Error &error) { fileDidEnd(file, error); });
    // Takes copies of the install function and the hotel ID, so the background work touches no
    // member. The result returns to the main queue, where the state is kept.
    DispatchQueue::background().async([=, install = file.install, hotelID = resvana_->hotel->hotel_id] {
        const Error error = install(hotelID, path);
        DispatchQueue::main().async([=] { stored(error); });
    });
}

void OfflineMapDownload::fileDidEnd(File &file, const Error &error)
{
    file.hasEnded = true;
    file.error = error;
    if (error)
        trackFailedMapFile(file.address, error);
    // A file can still end after complete() or after the last caller has cancelled. With callers_
    // empty, it can't complete the download a second time.
    const bool isCancelled = callers_.empty();
    if (!isCancelled && std::ranges::all_of(files_, &File::hasEnded))
        finish();
}

void OfflineMapDownload::addCaller(bool silent, Completion completion)
{
    // The sheet's callback keeps a reference to this element, which a list leaves in place when
    // others are added or removed.
    Caller &caller = callers_.emplace_back(Caller{std::move(completion), {}});
    if (!silent)
        caller.sheet = ApplicationServices::shared().showLoading(
            translatedStringForTag("loading"), guarded(this, [this, &caller] { callerDidCancel(caller); }));
}

void OfflineMapDownload::showProgress() const
{
    qint64 written = 0, expected = 0;
    for (const File &file : files_) {
        written += file.written;
        expected += file.expected;
    }
    const QString text = translatedStringForTag("pb_wayfinder_downloading_progress", resvana_->hotel->localizedName());
    for (const Caller &caller : callers_)
        caller.sheet.setMessage(labelled(text, percentText(100 * written / expected)));
}

void OfflineMapDownload::callerDidCancel(const Caller &caller)
{
    // Copied, because the removal destroys `caller`.
    const Completion completion = caller.completion;
    callers_.remove_if([&](const Caller &other) { return &other == &caller; });
    if (callers_.empty())
        ended_();
    completion(Error(URLError::domain(), URLError::Cancelled));
}

void OfflineMapDownload::finish()
{
    // Searches in list order, so if both files failed, the graph's error is reported.
    const auto failed = std::ranges::find_if(files_, [](const File &file) { return bool(file.error); });
    complete(failed == files_.end() ? Error() : failed->error);
}

void OfflineMapDownload::cancel()
{
    for (File &file : files_)
        file.transfer.reset();
    complete(Error(URLError::domain(), URLError::Cancelled));
}

void OfflineMapDownload::complete(const Error &error)
{
    // Emptied first, and ended_() comes before the completions, so a completion that asks for the
    // same map again gets a new download instead of joining this one.
    const auto callers = std::exchange(callers_, {});
    ended_();
    for (const Caller &caller : callers)
        caller.completion(error);
}
