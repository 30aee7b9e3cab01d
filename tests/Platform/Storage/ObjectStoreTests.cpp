/*
 * Exercises ObjectStore and ObjectContext on SQLite files in a temporary folder. Tests make
 * objects in a context, change their attributes and relations, save, and then look at the same
 * context, at another one or at a reopened store. The fixture's context belongs to the main queue,
 * so saves of other contexts reach it only when events are processed. save() returns an Error that
 * is false on success. Further entity classes describe the same "Review" entity differently, to
 * open a file written with one class through another.
 */
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Storage/Encrypted.h"
#include "Platform/Storage/FileWriting.h"
#include "Platform/Storage/Keychain.h"
#include "Platform/Storage/ObjectContext.h"

#include <gtest/gtest.h>

#include <QCoreApplication>
#include <QFile>
#include <QTemporaryDir>

namespace {

class Photo;
class Upload;

class Review : public StoredObject
{
public:
    Stored<QString> resvanaID{this, "resvanaID", Unique::Yes};
    Stored<bool> submitted{this, "submitted"};
    Stored<QVariantMap> answers{this, "answers"};
    Stored<std::optional<double>> score{this, "score"};
    // "review" names the attribute of Photo that points back. The order of the list is kept in
    // Photo's place, and removing a review removes its photos.
    ToMany<Photo> photos{this, "photos", "review", {.orderedBy = "place", .onRemoval = OnRemoval::Remove}};
};

class Photo : public StoredObject
{
public:
    Stored<QString> tag{this, "tag"};
    Stored<QByteArray> imageData{this, "imageData"};
    Stored<int> place{this, "place"};
    ToOne<Review> review{this, "review"};
    // Removing a photo removes its upload, so a removed review takes the uploads of its photos
    // along.
    ToOne<Upload> upload{this, "upload", OnRemoval::Remove};
};

class Upload : public StoredObject
{
public:
    enum class State { Running = 1, Completed, Failed };
    Stored<State> state{this, "state", State::Running};
    Stored<QDateTime> startDate{this, "startDate"};
};

// What Review was in an earlier version of the application.
class OldReview : public StoredObject
{
public:
    Stored<QString> resvanaID{this, "resvanaID"};
    // NewReview has no such attribute, so migration meets one that is no longer declared.
    Stored<QString> dropped{this, "dropped"};
};

// Uses the attribute name of OldReview, so the same class meets both plain and encrypted values of
// resvanaID.
class EncryptedReview : public StoredObject
{
public:
    Encrypted<QString> resvanaID{this, "resvanaID"};
    Encrypted<QVariantMap> answers{this, "answers"};
};

class NewReview : public StoredObject
{
public:
    Stored<QString> resvanaID{this, "resvanaID", Unique::Yes};
    // The apostrophe checks the quoting of a default that has to be filled in for objects already
    // in the file.
    Stored<QString> language{this, "language", "it's"};
    ToMany<Photo> photos{this, "photos", "review"};
};

QDateTime day(int day)
{
    // UTC keeps the dates independent of the machine's time zone.
    return QDateTime(QDate(2027, 1, day), QTime(0, 0), Qt::UTC);
}

} // namespace

class ObjectStoreTests : public testing::Test
{
protected:
    std::shared_ptr<ObjectStore> open()
    {
        return ObjectStore::at(file_, {entity<Review>("Review"), entity<Photo>("Photo"), entity<Upload>("Upload")});
    }

    template <class T>
    static QStringList tags(const T &photos)
    {
        QStringList tags;
        for (const auto &photo : photos)
            tags << photo->tag();
        return tags;
    }

    std::shared_ptr<Photo> addPhoto(const QString &tag, const std::shared_ptr<Review> &review = nullptr)
    {
        auto photo = context_->make<Photo>();
        photo->tag = tag;
        photo->review = review;
        return photo;
    }

    // The order matters: each of the members below is initialised from the one before it, and
    // destruction in reverse deletes the folder last.
    QTemporaryDir folder_;
    const QString file_ = folder_.filePath("Reviews.sqlite");
    std::shared_ptr<ObjectStore> store_ = open();
    std::shared_ptr<ObjectContext> context_ = store_->context(DispatchQueue::main());
};

TEST_F(ObjectStoreTests, ObjectsAndTheirRelationsSurviveARestart)
{
    // No such review exists yet, so this makes one with resvanaID already set to "123".
    auto review = context_->firstOrNew<Review>("resvanaID", "123");
    review->answers = {{"when", day(3)}, {"rooms", QVariantList{1, "two"}}, {"none", QVariant::fromValue(nullptr)}};
    auto pool = addPhoto("pool"), room = addPhoto("room");
    pool->imageData = QByteArray("\0png", 4);
    pool->upload = context_->make<Upload>();
    pool->upload()->startDate = day(5);
    pool->upload()->state = Upload::State::Completed;
    // Room goes before pool although pool was made first, so the order read back can only come
    // from this list. The assignment also sets the review of both photos.
    review->photos = {room, pool};
    EXPECT_TRUE(context_->hasChanges());
    EXPECT_FALSE(context_->save());
    EXPECT_FALSE(context_->hasChanges());
    EXPECT_EQ(QFile::permissions(file_) & 0x0FF, 0);

    store_ = open();
    context_ = store_->context(DispatchQueue::main());
    const auto again = context_->first<Review>(where("resvanaID") == "123");
    ASSERT_TRUE(again);
    // A different object shows that the review was read from the file and not handed over from the
    // old context.
    EXPECT_NE(again, review);
    EXPECT_EQ(again->answers()["when"], day(3));
    EXPECT_EQ(again->answers()["rooms"].toList()[1], "two");
    EXPECT_EQ(again->score(), std::nullopt);
    ASSERT_EQ(tags(again->photos()), (QStringList{"room", "pool"}));
    const auto photo = again->photos()[1];
    EXPECT_EQ(photo->imageData(), QByteArray("\0png", 4));
    EXPECT_EQ(photo->review(), again);
    EXPECT_EQ(photo->upload()->state(), Upload::State::Completed);
    EXPECT_EQ(photo->upload()->startDate(), day(5));
    // value() follows the dotted path through the relation to the upload's attribute.
    EXPECT_EQ(photo->value("upload.startDate"), day(5));
}

TEST_F(ObjectStoreTests, UnsavedChangesAreVisibleOnlyInTheirContext)
{
    auto review = context_->firstOrNew<Review>("resvanaID", "123");
    // The unsaved review is found by the second call, so no duplicate is made.
    EXPECT_EQ(context_->firstOrNew<Review>("resvanaID", "123"), review);
    const auto other = store_->context();
    const auto seenElsewhere = [&] {
        size_t seen = 0;
        // sync() has finished the block when it returns, so seen can be filled by reference and
        // read right after.
        other->sync([&](ObjectContext &context) { seen = context.fetch<Review>().size(); });
        return seen;
    };
    EXPECT_EQ(seenElsewhere(), 0u);
    EXPECT_FALSE(context_->save());
    EXPECT_EQ(seenElsewhere(), 1u);

    // The file still says "123", but queries in this context must go by the unsaved value.
    review->resvanaID = "456";
    EXPECT_FALSE(context_->first<Review>(where("resvanaID") == "123"));
    EXPECT_EQ(context_->first<Review>(where("resvanaID") == "456"), review);
    context_->remove(review);
    EXPECT_TRUE(context_->fetch<Review>().empty());
    // Reset forgets both the rename and the removal, so the next fetch reads the saved review. The
    // old object no longer belongs to the context, and changing it leaves nothing to save.
    context_->reset();
    EXPECT_EQ(context_->first<Review>()->resvanaID(), "123");
    review->resvanaID = "789";
    EXPECT_FALSE(context_->hasChanges());
}

// Each case must give the same result for saved and unsaved objects.
TEST_F(ObjectStoreTests, FetchAppliesPredicateOrderAndLimit)
{
    const char *names[] = {"c", "a", "d", "b", ""};
    for (int i = 0; i < 5; ++i) {
        auto photo = addPhoto(names[i]);
        photo->place = i;
        if (i != 4) {
            // Places run from 0 to 4. The uploads of "c", "a" and "d" start on days 1, 2 and 3,
            // that of "b" has no date, and the photo with the empty tag has no upload.
            photo->upload = context_->make<Upload>();
            photo->upload()->startDate = i == 3 ? QDateTime() : day(i + 1);
        }
    }
    const auto third = context_->first<Photo>(where("tag") == "d")->upload();

    // Without an order, photos come as they were made. Descending tags are d, c, b, a and the
    // empty one, so offset 1 and limit 2 give c and b. The number 3 in a list of texts matches
    // nothing, and neither does an empty list. A comparison with a missing upload is false and its
    // negation true, unlike in plain SQL, where both are null. The tag with a quote must be taken
    // as text and not as part of a query.
    struct
    {
        Predicate which;
        FetchOptions options;
        QStringList tags;
    } cases[] = {
        {{}, {}, {"c", "a", "d", "b", ""}},
        {{}, {.orderedBy = {"tag"}}, {"", "a", "b", "c", "d"}},
        {{}, {.orderedBy = {{"tag", true}}, .limit = 2, .offset = 1}, {"c", "b"}},
        {{}, {.offset = 9}, {}},
        {where("place") > 0 && where("tag") != "d", {}, {"a", "b", ""}},
        {where("tag") == "a" || where("place") >= 3, {}, {"a", "b", ""}},
        {where("tag").in({"a", "b", "unknown", 3}), {}, {"a", "b"}},
        {where("tag").in({}), {}, {}},
        {where("upload") == *third, {}, {"d"}},
        {where("upload") == QVariant(), {}, {""}},
        {!(where("upload") > 0), {}, {""}},
        {where("tag") == "' OR 1 --", {}, {}},
    };
    // The first round queries unsaved objects, the second the same ones after saving.
    for (int saved = 0; saved < 2; ++saved) {
        for (size_t i = 0; i < std::size(cases); ++i)
            EXPECT_EQ(tags(context_->fetch<Photo>(cases[i].which, cases[i].options)), cases[i].tags) << i << saved;
        // Days 1 and 2 match; day 3 is too late, and the upload without a date must not count as
        // early.
        EXPECT_EQ(context_->fetch<Upload>(where("startDate") <= day(2)).size(), 2u);
        EXPECT_FALSE(context_->save());
    }
    Error error;
    EXPECT_TRUE(context_->fetch<Photo>(where("unknown") == 1, {}, &error).empty());
    EXPECT_TRUE(error);
}

TEST_F(ObjectStoreTests, AppliesDeleteRules)
{
    auto review = context_->firstOrNew<Review>("resvanaID", "123");
    auto lost = addPhoto("lost", review), kept = addPhoto("kept", review);
    lost->upload = context_->make<Upload>();
    EXPECT_FALSE(context_->save());

    // Kept leaves the review before the removal, so only lost goes with it, and the upload of lost
    // follows.
    kept->review = nullptr;
    // A change to an object that is then removed must not bring it back on saving.
    lost->tag = "changed in between";
    context_->remove(review);
    EXPECT_FALSE(context_->save());
    EXPECT_TRUE(lost->isRemoved());
    EXPECT_EQ(tags(context_->fetch<Photo>()), QStringList{"kept"});
    EXPECT_TRUE(context_->fetch<Upload>().empty());

    kept->upload = context_->make<Upload>();
    EXPECT_FALSE(context_->save());
    context_->removeAll<Upload>();
    // The relation is cleared at once, before the removal is saved.
    EXPECT_EQ(kept->upload(), nullptr);
    EXPECT_FALSE(context_->save());
    EXPECT_EQ(kept->upload(), nullptr);
}

TEST_F(ObjectStoreTests, NewestObjectReplacesOlderWithSameUniqueValue)
{
    auto older = context_->firstOrNew<Review>("resvanaID", "123");
    addPhoto("old", older);
    // Two reviews without a resvanaID may exist side by side. They and the newer "123" make up the
    // three reviews counted at the end.
    context_->make<Review>();
    context_->make<Review>();
    EXPECT_FALSE(context_->save());
    auto newer = context_->make<Review>();
    newer->resvanaID = "123";
    EXPECT_FALSE(context_->save());
    EXPECT_EQ(context_->fetch<Review>(where("resvanaID") == "123"), std::vector{newer});
    EXPECT_TRUE(older->isRemoved());
    // The replaced review is removed by the usual rules, so its photo goes too.
    EXPECT_TRUE(context_->fetch<Photo>().empty());
    EXPECT_EQ(context_->fetch<Review>().size(), 3u);
}

TEST_F(ObjectStoreTests, MakesNoNewObjectWhenReadingFails)
{
    const auto unreadable = ObjectStore::at(folder_.path(), {entity<OldReview>("Review")}); // a folder
    const auto context = unreadable->context(DispatchQueue::main());
    Error error;
    // When reading fails, nobody knows whether the object exists, and a new one could duplicate
    // it.
    EXPECT_FALSE(context->firstOrNew<OldReview>("resvanaID", "123", &error));
    EXPECT_TRUE(error);
    EXPECT_FALSE(context->hasChanges());
}

TEST_F(ObjectStoreTests, MergesSavesIntoOtherContexts)
{
    auto review = context_->firstOrNew<Review>("resvanaID", "123");
    auto photo = addPhoto("room", review);
    EXPECT_FALSE(context_->save());
    int saves = 0, changes = 0;
    auto saved = NotificationCenter::observe(ObjectStore::didSaveNotification, store_.get(), [&](auto &) { ++saves; });
    auto changed = review->observe("submitted", [&] { ++changes; });
    // The second save has nothing to write and must not send another notification, hence one save
    // counted below.
    store_->context()->sync([](ObjectContext &context) {
        context.first<Review>()->submitted = true;
        context.removeAll<Photo>();
        EXPECT_FALSE(context.save());
        EXPECT_FALSE(context.save());
    });
    // The main queue has not run since, so the context still shows its old state. Merged changes
    // then reach the same objects and their observers, but do not count as changes of this
    // context.
    EXPECT_FALSE(review->submitted());
    QCoreApplication::processEvents();
    EXPECT_TRUE(review->submitted());
    EXPECT_TRUE(photo->isRemoved());
    EXPECT_FALSE(context_->hasChanges());
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(saves, 1);
}

TEST_F(ObjectStoreTests, MigratesOlderFileToNewAttributesAndEntities)
{
    const QString file = folder_.filePath("Old.sqlite");
    {
        // The block ends the old context before the file is opened with other entities.
        auto context = ObjectStore::at(file, {entity<OldReview>("Review")})->context(DispatchQueue::main());
        context->firstOrNew<OldReview>("resvanaID", "123");
        ASSERT_FALSE(context->save());
    }
    const auto store = ObjectStore::at(file, {entity<NewReview>("Review"), entity<Photo>("Photo")});
    auto context = store->context(DispatchQueue::main());
    auto review = context->first<NewReview>(where("resvanaID") == "123");
    ASSERT_TRUE(review);
    EXPECT_EQ(review->language(), "it's");
    EXPECT_TRUE(review->photos().empty());
    review->language = "it";
    // Saving shows that the migrated file can also be written, including the attribute it did not
    // have before.
    EXPECT_FALSE(context->save());
}

TEST_F(ObjectStoreTests, EncryptsAttributesAndReadsPlainOnesOfEarlierVersion)
{
    const QString file = folder_.filePath("Secret.sqlite");
    {
        auto context = ObjectStore::at(file, {entity<OldReview>("Review")})->context(DispatchQueue::main());
        context->firstOrNew<OldReview>("resvanaID", "123");
        ASSERT_FALSE(context->save());
    }
    const auto open = [&] {
        return ObjectStore::at(file, {entity<EncryptedReview>("Review")})->context(DispatchQueue::main());
    };
    const QVariantMap answers{{"question", "flowerpot"}};
    {
        const auto context = open();
        // A value stored without encryption is returned as it is, and an attribute the file does
        // not have yet reads as an empty map.
        EXPECT_EQ(context->first<EncryptedReview>()->resvanaID(), "123");
        EXPECT_EQ(context->first<EncryptedReview>()->answers(), QVariantMap());
        const auto review = context->make<EncryptedReview>();
        review->resvanaID = "3141592653";
        review->answers = answers;
        ASSERT_FALSE(context->save());
    }
    // SQLite may keep recent writes in the "-wal" log, so the texts must be absent from both
    // files.
    for (const char *ending : {"", "-wal"}) {
        EXPECT_FALSE(readFile(file + ending).contains("3141592653")) << ending;
        EXPECT_FALSE(readFile(file + ending).contains("flowerpot")) << ending;
    }
    const auto reviews = open()->fetch<EncryptedReview>();
    ASSERT_EQ(reviews.size(), 2u);
    EXPECT_EQ(reviews[1]->resvanaID(), "3141592653");
    EXPECT_EQ(reviews[1]->answers(), answers);

    // A run without the key writes the object again.
    Error error;
    const QByteArray key = Keychain::shared()->keys(&error).value(0);
    // Puts a different key in place of the first one, so what was encrypted before cannot be read.
    ASSERT_FALSE(Keychain::shared()->set("EncryptedDictionary", "key", QByteArray(64, 'a')));
    {
        const auto context = open();
        const auto review = context->fetch<EncryptedReview>().back();
        EXPECT_EQ(review->resvanaID(), "");
        // Only answers is changed. The unreadable resvanaID shows as empty, but saving must leave
        // its stored bytes alone.
        review->answers = QVariantMap{{"question", "vase"}};
        ASSERT_FALSE(context->save());
    }
    // With the first key added again, both are at hand: resvanaID was encrypted with the first
    // key, answers with the replacement.
    ASSERT_FALSE(Keychain::shared()->addKey(key));
    EXPECT_EQ(open()->fetch<EncryptedReview>().back()->resvanaID(), "3141592653");
    EXPECT_EQ(open()->fetch<EncryptedReview>().back()->answers()["question"], "vase");
}

TEST_F(ObjectStoreTests, MovesCorruptFileAsideAndCreatesNewOne)
{
    for (int i = 0; i < 500; ++i)
        addPhoto(QString(200, 'x'));
    ASSERT_FALSE(context_->save());
    // Context and store are released so that the file is closed before its bytes are read and
    // replaced.
    context_.reset();
    store_.reset();

    const QByteArray whole = readFile(file_);
    // The hole below ends at byte 28192 and has to lie within the file.
    ASSERT_GT(whole.size(), 50000);
    QByteArray holed = whole;
    // The first 8192 bytes stay intact, with SQLite's header among them, so opening may succeed
    // and the damage show up later.
    holed.replace(8192, 20000, QByteArray(20000, '\x7f'));
    // No database at all, a database cut off after 9000 bytes, and one with a hole.
    for (const QByteArray &content : {QByteArray("no database").repeated(100), whole.left(9000), holed}) {
        EXPECT_FALSE(replaceFile(file_, content));
        context_ = open()->context(DispatchQueue::main());
        context_->fetch<Photo>(); // the corruption may only be detected here
        addPhoto("new");
        EXPECT_FALSE(context_->save());
        EXPECT_EQ(tags(context_->fetch<Photo>()), QStringList{"new"});
        EXPECT_EQ(readFile(file_ + ".damaged"), content);
        // The next round needs a closed file, and no damaged copy left over that could be taken
        // for its own.
        context_.reset();
        QFile::remove(file_ + ".damaged");
    }
}

TEST_F(ObjectStoreTests, ARemovedFileLeavesAnEmptyStore)
{
    addPhoto("old");
    EXPECT_FALSE(context_->save());
    // The store stays in use after its file is gone. Resetting the context drops the objects in
    // memory, and the next save must work with a new file.
    store_->removeFile();
    context_->reset();
    EXPECT_TRUE(context_->fetch<Photo>().empty());
    addPhoto("new");
    EXPECT_FALSE(context_->save());
    EXPECT_EQ(tags(context_->fetch<Photo>()), QStringList{"new"});
}

TEST_F(ObjectStoreTests, DeletedTextsAreGoneFromFiles)
{
    const auto isInFiles = [this](const char *text) {
        return readFile(file_).contains(text) || readFile(file_ + "-wal").contains(text);
    };
    addPhoto("a secret");
    addPhoto("another photo");
    EXPECT_FALSE(context_->save());
    // Shows that the search finds a text that is there, so the later absence means something.
    EXPECT_TRUE(isInFiles("a secret"));
    context_->removeAll<Photo>(where("tag") == "a secret");
    EXPECT_FALSE(context_->save());
    EXPECT_FALSE(store_->error()); // waits for the store's queue
    EXPECT_FALSE(isInFiles("a secret"));
    // The other photo must survive, so emptying the whole file would not pass.
    EXPECT_TRUE(isInFiles("another photo"));
}

TEST_F(ObjectStoreTests, ReportsOpenFailureAndRetries)
{
    // The folder does not exist yet, so the store cannot create its file.
    const QString file = folder_.filePath("later/Reviews.sqlite");
    const auto store = ObjectStore::at(file, {entity<Upload>("Upload")});
    const auto context = store->context();
    context->sync([&](ObjectContext &context) {
        context.make<Upload>();
        EXPECT_TRUE(context.save());
        // A failed save keeps the unsaved object in the context, and fetching still finds it.
        EXPECT_EQ(context.fetch<Upload>().size(), 1u);
        QDir(folder_.path()).mkdir("later");
        // Now that the folder exists, the same context saves without being made again, and the
        // store's earlier error is cleared.
        EXPECT_FALSE(context.save());
        EXPECT_FALSE(store->error());
    });
}
