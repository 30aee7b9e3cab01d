/*
 * Measures the object store and the property list format with data of fixed size. MessageStore
 * fills a temporary database with 1000 saved messages for finding, loading and saving;
 * fiftyReservations builds the nested map for writing and reading. Preparation happens before each
 * timing loop, so only the loop's body is measured.
 */
#include "Platform/Storage/ObjectContext.h"
#include "Platform/Storage/PropertyList.h"

#include <benchmark/benchmark.h>

#include <QTemporaryDir>

namespace {

class Message : public StoredObject
{
public:
    Stored<QString> identifier{this, "identifier", Unique::Yes};
    Stored<QString> text{this, "text"};
    Stored<QString> senderName{this, "senderName"};
    Stored<QDateTime> timestamp{this, "timestamp"};
    Stored<bool> read{this, "read"};
};

class MessageStore
{
public:
    MessageStore()
    {
        for (int i = 0; i < 1000; ++i) {
            auto message = context->make<Message>();
            // The identifiers run from 0 to 999, so the search for 500 has exactly one match.
            message->identifier = QString::number(i);
            message->text = "Could we have a cot in the room, please?";
            message->timestamp = QDateTime::fromSecsSinceEpoch(1'800'000'000 + i, Qt::UTC);
            messages.push_back(message);
        }
        logIfFailed("Saving", context->save());
    }

    // Each member is built from the one before it, and the database is released before its folder
    // because destruction runs in reverse.
    QTemporaryDir folder;
    std::shared_ptr<ObjectStore> store =
        ObjectStore::at(folder.filePath("messages.sqlite"), {entity<Message>("Message")});
    std::shared_ptr<ObjectContext> context = store->context(DispatchQueue::main());
    std::vector<std::shared_ptr<Message>> messages;
};

void findOneOfAThousandObjects(benchmark::State &state)
{
    MessageStore store;
    for (auto _ : state)
        benchmark::DoNotOptimize(store.context->first<Message>(where("identifier") == "500"));
}
BENCHMARK(findOneOfAThousandObjects);

void loadAThousandObjects(benchmark::State &state)
{
    MessageStore store;
    // Lets go of the messages made during setup, so that this list doesn't keep them alive while
    // they are loaded.
    store.messages.clear();
    for (auto _ : state)
        benchmark::DoNotOptimize(store.context->fetch<Message>());
}
BENCHMARK(loadAThousandObjects)->Unit(benchmark::kMillisecond);

void saveAThousandChangedObjects(benchmark::State &state)
{
    MessageStore store;
    for (auto _ : state) {
        // Flipping the flag gives each save 1000 real changes. The flipping is part of the
        // measured time.
        for (const auto &message : store.messages)
            message->read = !message->read();
        logIfFailed("Saving", store.context->save());
    }
}
BENCHMARK(saveAThousandChangedObjects)->Unit(benchmark::kMillisecond);

QVariantMap fiftyReservations()
{
    QVariantMap reservations;
    // Each reservation has 60 fields, 3000 in all. Its numbers differ, such as 39 * 49 = 1911 for
    // the last, while its 20 texts are equal and the field names recur in all reservations.
    for (int i = 0; i < 50; ++i) {
        QVariantMap reservation;
        for (int field = 0; field < 40; ++field)
            reservation.insert(QString("number%1").arg(field), field * i);
        for (int field = 0; field < 20; ++field)
            reservation.insert(QString("text%1").arg(field), QString("value %1").arg(i));
        reservations.insert(QString::number(i), reservation);
    }
    return reservations;
}

void writeFiftyReservations(benchmark::State &state)
{
    const QVariantMap reservations = fiftyReservations();
    for (auto _ : state)
        benchmark::DoNotOptimize(PropertyList::write(reservations));
}
BENCHMARK(writeFiftyReservations)->Unit(benchmark::kMicrosecond);

void readFiftyReservations(benchmark::State &state)
{
    // The input comes from write, so this measures reading of the program's own format.
    const QByteArray reservations = PropertyList::write(fiftyReservations());
    for (auto _ : state)
        benchmark::DoNotOptimize(PropertyList::read(reservations));
}
BENCHMARK(readFiftyReservations)->Unit(benchmark::kMicrosecond);

} // namespace
