/*
 * Keeps the named hotel lists of accounts and runs the actions on them. wishlist() identifies the
 * account, then a WishlistCall reads the account's records from the "wishlists" table, changes
 * them as Wishlist objects and saves them back. The refusals are shared state of the world: a
 * control command sets them, and creating a list or saving a hotel consults them.
 */
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/World.h"

namespace {

// Clients translate this name.
const QString defaultListName = QStringLiteral("favourite_hotels_11");

struct WishlistRefusals
{
    QSet<qint64> hotels; // saving these fails
    // Creating a list then reports success without an "id", and stores nothing.
    bool createsWithoutID = false;
};

// A stored list with its hotels unpacked. Changes to the hotels reach the record only in saveTo(),
// so a change that isn't followed by it is lost.
struct Wishlist
{
    // The parameter has been moved from when the hotels are read, hence this->record. It relies on
    // the record being declared before the hotels.
    explicit Wishlist(StoredRecord record) : record(std::move(record)), hotels(this->record.values["hotels"].toList())
    {
    }

    qsizetype indexOf(qint64 hotel) const
    {
        const auto found =
            std::ranges::find(hotels, hotel, [](const QVariant &each) { return each.toMap()["id"].toLongLong(); });
        return found == hotels.end() ? -1 : found - hotels.begin();
    }

    // A hotel that comes back has its note again, as it has on the device.
    void setContains(qint64 hotel, bool contains)
    {
        // Removing a hotel moves its whole entry here, under its id. If hotel 7 had a note, adding
        // 7 again brings the entry back with the note; a hotel without an earlier entry starts
        // with its id alone.
        QVariantMap removed = record.values["removed"].toMap();
        const QString key = QString::number(hotel);
        // Nothing happens if the hotel is already in the wanted state, so repeated calls neither
        // duplicate it nor lose its note.
        if (const qsizetype index = indexOf(hotel); contains && index < 0)
            hotels += removed.value(key, QVariantMap{{"id", hotel}});
        else if (!contains && index >= 0)
            removed[key] = hotels.takeAt(index);
        record.values["removed"] = removed;
    }

    bool setNote(qint64 hotel, const QString &note)
    {
        // A note needs a hotel that is in the list; otherwise nothing changes and the result is
        // false.
        const qsizetype index = indexOf(hotel);
        if (index >= 0)
            hotels[index] = QVariantMap{{"id", hotel}, {"wishlist_note", note}};
        return index >= 0;
    }

    qint64 saveTo(StoredTable &table)
    {
        record.values["hotels"] = hotels;
        return table.save(record);
    }

    StoredRecord record;
    QVariantList hotels;
};

Wishlist newWishlist(qint64 account, const QString &name)
{
    return Wishlist({.owner = account, .key = {}, .values = {{"name", name}}});
}

void seedWishlists(StoredTable &table, World &world)
{
    // The last digit of an account's id is the index of its hotel below. The city needs more
    // hotels than that digit, and at least six for the trip.
    const auto &popular = world.city(world.atlas().cities().front()).byPopularity();
    for (const qint64 account : {DemoAccount::Plain, DemoAccount::Member}) {
        Wishlist list = newWishlist(account, defaultListName);
        list.setContains(popular[size_t(account % 10)]->id, true);
        list.saveTo(table);
    }
    constexpr qint64 closedProperty = 1;
    Wishlist trip = newWishlist(DemoAccount::Member, "Summer trip");
    for (const qint64 hotel : {qint64(popular[4]->id), closedProperty, qint64(popular[5]->id)})
        trip.setContains(hotel, true);
    // Must follow the loop, as setNote() finds only hotels that are already in the list.
    trip.setNote(popular[4]->id, "Ask for a room at the back");
    trip.saveTo(table);
}

// One call of an account. Each action returns the response.
class WishlistCall
{
public:
    WishlistCall(const ServerCall &call, World &world, qint64 account)
        : call_(call), world_(world), account_(account), table_(world.table("wishlists", seedWishlists))
    {
    }

    QVariant run()
    {
        const QString action = call_.text("wishlist_action");
        if (action == u"list_wishlists")
            return lists();
        if (action == u"sync_local_wishlist_with_remote")
            return synchronize();
        if (action == u"create_new_wishlist")
            return create();
        if (action == u"save_hotel_to_wishlists")
            return outcome(saveHotel());
        // The remaining actions change an existing list. An unknown action also ends here and
        // reports no success.
        return outcome(changeList(action));
    }

private:
    static QVariant outcome(bool success) { return QVariantMap{{"success", success}}; }

    // A list of another account gives the same nullopt as a list that doesn't exist, so each
    // action that takes an id goes through this check.
    std::optional<Wishlist> ownList(qint64 id) const
    {
        const auto record = table_.find(id);
        return record && record->owner == account_ ? std::optional(Wishlist(*record)) : std::nullopt;
    }

    QVariant lists() const
    {
        QVariantList lists;
        for (StoredRecord &record : table_.ownedBy(account_)) {
            record.values.insert("id", record.id);
            // The removed entries serve only setContains(), so clients don't get them.
            record.values.remove("removed");
            if (!call_.flag("with_hotels"))
                record.values.remove("hotels");
            lists += record.values;
        }
        return QVariantMap{{"success", true}, {"lists", lists}};
    }

    // Properties that were saved while signed out join the first list.
    QVariant synchronize()
    {
        const auto records = table_.ownedBy(account_);
        Wishlist list = records.empty() ? newWishlist(account_, defaultListName) : Wishlist(records.front());
        for (const qint64 hotel : call_.integers("logged_out_hotel_ids"))
            list.setContains(hotel, true);
        // Saved even if no hotels were sent, so an account without lists has one afterwards.
        list.saveTo(table_);
        return lists();
    }

    QVariant create()
    {
        constexpr size_t maximumCount = 10;
        // Tested before the arguments and the limit, so this answer comes even when the call would
        // otherwise fail.
        if (world_.state<WishlistRefusals>().createsWithoutID)
            return outcome(true);
        // An account with ten lists can't create an eleventh.
        if (!call_.has("name") || table_.ownedBy(account_).size() >= maximumCount)
            return outcome(false);
        const QString name = call_.text("name").trimmed();
        return QVariantMap{{"success", true}, {"id", newWishlist(account_, name).saveTo(table_)}, {"name", name}};
    }

    bool saveHotel()
    {
        const qint64 hotel = call_.integer("hotel_id");
        // The two lists are parallel: ids "4,9" with states "1,0" put the hotel into list 4 and
        // take it out of list 9.
        const QList<qint64> ids = call_.integers("list_ids"), states = call_.integers("new_states");
        // Everything is checked before the first save, so a refusal leaves all the lists
        // unchanged.
        if (ids.isEmpty() || ids.size() != states.size() || !world_.property(hotel)
            || world_.state<WishlistRefusals>().hotels.contains(hotel)
            || !std::ranges::all_of(ids, [this](qint64 id) { return ownList(id).has_value(); }))
            return false;
        for (qsizetype i = 0; i < ids.size(); ++i) {
            // Read again in each round, so that an id that occurs twice builds on what was saved
            // before. The check above ensures that there is a value.
            Wishlist list = ownList(ids[i]).value();
            list.setContains(hotel, states[i] != 0);
            list.saveTo(table_);
        }
        return true;
    }

    bool changeList(const QString &action)
    {
        auto list = ownList(call_.integer("list_id"));
        if (!list)
            return false;
        // Returns early, so that the common saveTo() below doesn't get a removed record.
        if (action == u"delete_wishlist") {
            table_.remove(list->record.id);
            return true;
        }
        // Removing a hotel that isn't in the list still succeeds, while a note for one fails. The
        // last condition also does the work: it sets the note, but only if the action is
        // "add_note".
        if (action == u"update_wishlist")
            list->record.values["name"] = call_.text("new_name");
        else if (action == u"remove_hotel_from_list")
            list->setContains(call_.integer("hotel_id"), false);
        else if (action != u"add_note" || !list->setNote(call_.integer("hotel_id"), call_.text("note")))
            return false;
        list->saveTo(table_);
        return true;
    }

    const ServerCall &call_;
    World &world_;
    const qint64 account_;
    StoredTable table_;
};

QVariant wishlist(const ServerCall &call, World &world)
{
    const auto account = accountOf(call, world);
    return account ? WishlistCall(call, world, account->id).run() : invalidTokenFault(call);
}
SERVER_METHOD("mobile.Wishlist", wishlist);

// {"hotel_ids": [...], "create_without_id": true}. Replaces the earlier refusals.
QVariant refuseWishlistChanges(const ServerCall &call, World &world)
{
    const QList<qint64> hotels = call.integers("hotel_ids");
    // The whole state is replaced, so a call without arguments lifts all refusals.
    world.state<WishlistRefusals>() = {{hotels.begin(), hotels.end()}, call.flag("create_without_id")};
    return QVariantMap{{"success", true}};
}
SERVER_CONTROL("refuseWishlistChanges", refuseWishlistChanges);

} // namespace
