/*
 * Serves two desktop search protocols from one D-Bus object. handleMessage() picks a branch by
 * method name, has the index searched, and formats the entries for the desktop that asked; most
 * answers are therefore sent after it has returned. Results carry their link as ID, so choosing
 * one just hands that link to the callback given at construction. registerOn() must run first, as
 * it makes the reply types known to Qt and puts the object on the bus.
 */
#include "Core/SystemSearch/SystemSearchProvider.h"

#include "Platform/Storage/AppFolders.h"

#include <QDBusArgument>
#include <QDBusMessage>
#include <QDBusMetaType>
#include <QUrlQuery>

namespace {

const QString linkScheme = QStringLiteral("resvana");
constexpr size_t mostResults = 10;

// One result for KDE: "(sssida{sv})".
struct RunnerMatch
{
    // D-Bus structures are matched by position, so both operators below must keep to the order of
    // the signature.
    QString id, text, icon;
    int type = 0;
    double relevance = 0;
    QVariantMap properties;
};

QDBusArgument &operator<<(QDBusArgument &argument, const RunnerMatch &match)
{
    argument.beginStructure();
    argument << match.id << match.text << match.icon << match.type << match.relevance << match.properties;
    argument.endStructure();
    return argument;
}

// Nothing here reads a match, but qDBusRegisterMetaType() needs both operators to compile.
const QDBusArgument &operator>>(const QDBusArgument &argument, RunnerMatch &match)
{
    argument.beginStructure();
    argument >> match.id >> match.text >> match.icon >> match.type >> match.relevance >> match.properties;
    argument.endStructure();
    return argument;
}

// One button beside KDE's results: "(sss)". There are none.
struct RunnerAction
{
    QString id, text, icon;
};

QDBusArgument &operator<<(QDBusArgument &argument, const RunnerAction &action)
{
    argument.beginStructure();
    argument << action.id << action.text << action.icon;
    argument.endStructure();
    return argument;
}

const QDBusArgument &operator>>(const QDBusArgument &argument, RunnerAction &action)
{
    argument.beginStructure();
    argument >> action.id >> action.text >> action.icon;
    argument.endStructure();
    return argument;
}

QString iconPath()
{
    return AppFolders::resources() + "/launcher/icon.svg";
}

// Fully encoded, so that it is plain text that can be parsed back into the same link and compared
// exactly in resultMetas().
QString idOf(const RZSpotlightSearchApi::Entry &entry)
{
    return entry.link.toString(QUrl::FullyEncoded);
}

// The entries come newest first, so the limit keeps the ten newest.
QVariant resultIDs(const std::vector<RZSpotlightSearchApi::Entry> &found)
{
    QStringList ids;
    for (const auto &entry : found | std::views::take(mostResults))
        ids << idOf(entry);
    return ids;
}

// Goes through the entries, not the IDs: the answers come newest first, whatever order was asked
// for, and an ID whose entry is gone is left out.
QVariant resultMetas(const std::vector<RZSpotlightSearchApi::Entry> &entries, const QStringList &ids)
{
    QList<QVariantMap> metas;
    for (const auto &entry : entries) {
        if (const QString id = idOf(entry); ids.contains(id))
            metas << QVariantMap{{"id", id}, {"name", entry.title}, {"description", entry.text}, {"gicon", iconPath()}};
    }
    return QVariant::fromValue(metas);
}

QVariant runnerMatches(const std::vector<RZSpotlightSearchApi::Entry> &found)
{
    // Each match gets the same type and relevance, as the index has no ranking except by age.
    constexpr int possibleMatch = 30;
    QList<RunnerMatch> matches;
    for (const auto &entry : found | std::views::take(mostResults))
        matches << RunnerMatch{idOf(entry), entry.title, iconPath(), possibleMatch, 0.7, {{"subtext", entry.text}}};
    return QVariant::fromValue(matches);
}

} // namespace

// The macro specialises a Qt template, so it has to stand outside the unnamed namespace, and
// before the types are registered below.
Q_DECLARE_METATYPE(RunnerMatch)
Q_DECLARE_METATYPE(RunnerAction)

bool SystemSearchProvider::registerOn(QDBusConnection bus)
{
    // Qt can't send a custom type that isn't registered, and a list needs this separately from its
    // element. The object is registered before the service name, so whoever sees the name finds
    // the object there.
    qDBusRegisterMetaType<QList<QVariantMap>>();
    qDBusRegisterMetaType<RunnerMatch>();
    qDBusRegisterMetaType<QList<RunnerMatch>>();
    qDBusRegisterMetaType<RunnerAction>();
    qDBusRegisterMetaType<QList<RunnerAction>>();
    // The files in resources/launcher name both.
    return bus.registerVirtualObject("/com/resvana/SearchProvider", this)
        && bus.registerService("com.resvana.SearchProvider");
}

// Qt can't derive this for a virtual object. Keep it in step with the methods and reply types in
// handleMessage().
QString SystemSearchProvider::introspect(const QString &) const
{
    return R"xml(<interface name="org.gnome.Shell.SearchProvider2">
    <method name="GetInitialResultSet"><arg type="as" direction="in"/><arg type="as" direction="out"/></method>
    <method name="GetSubsearchResultSet"><arg type="as" direction="in"/><arg type="as" direction="in"/>
        <arg type="as" direction="out"/></method>
    <method name="GetResultMetas"><arg type="as" direction="in"/><arg type="aa{sv}" direction="out"/></method>
    <method name="ActivateResult"><arg type="s" direction="in"/><arg type="as" direction="in"/>
        <arg type="u" direction="in"/></method>
    <method name="LaunchSearch"><arg type="as" direction="in"/><arg type="u" direction="in"/></method>
</interface>
<interface name="org.kde.krunner1">
    <method name="Match"><arg type="s" direction="in"/><arg type="a(sssida{sv})" direction="out"/></method>
    <method name="Actions"><arg type="a(sss)" direction="out"/></method>
    <method name="Run"><arg type="s" direction="in"/><arg type="s" direction="in"/></method>
</interface>)xml";
}

// Any program on the bus can call this.
void SystemSearchProvider::openResult(const QString &id) const
{
    // The ID is the link itself, so no lookup is needed and a result opens even if its entry has
    // since been removed. The scheme is checked so that web or file addresses aren't passed on.
    if (const QUrl link(id, QUrl::StrictMode); link.scheme() == linkScheme)
        open_(link);
}

bool SystemSearchProvider::handleMessage(const QDBusMessage &message, const QDBusConnection &bus)
{
    // Optional, and runs before the method is looked at, so also for unknown ones.
    if (requested)
        requested();
    // The two interfaces share no method name, so the name alone is enough to choose the branch.
    const QString method = message.member();
    const QVariantList arguments = message.arguments();
    // Holds copies of the message and the connection, because find() calls back after this method
    // has returned.
    const auto reply = [message, bus](const QVariant &result) { bus.send(message.createReply(result)); };
    const auto search = [reply](const QString &text, QVariant (*format)(const Entries &)) {
        // A blank text would match every entry in find(). It is answered at once with an empty
        // result, which still passes through the formatter to get the right D-Bus type.
        if (text.trimmed().isEmpty())
            return reply(format({}));
        RZSpotlightSearchApi::find(text.trimmed(), [=](const Entries &found) { reply(format(found)); });
    };

    if (method == u"GetInitialResultSet") {
        // GNOME sends the words as a list: "new" and "york" are searched for as "new york".
        search(arguments.value(0).toStringList().join(u' '), resultIDs);
    } else if (method == u"GetSubsearchResultSet") {
        // The first argument has the earlier results. They are ignored and the whole index is
        // searched again.
        search(arguments.value(1).toStringList().join(u' '), resultIDs);
    } else if (method == u"GetResultMetas") {
        // The index can't be asked by link, so all entries are fetched and then filtered by ID.
        RZSpotlightSearchApi::find(
            {}, [reply, ids = arguments.value(0).toStringList()](const Entries &all) { reply(resultMetas(all, ids)); });
    } else if (method == u"Match") {
        search(arguments.value(0).toString(), runnerMatches);
    } else if (method == u"Actions") {
        // Even an empty list must have the element type, from which Qt takes the signature
        // "a(sss)".
        reply(QVariant::fromValue(QList<RunnerAction>()));
    } else if (method == u"ActivateResult" || method == u"Run") {
        // Both methods have the ID as their first argument; the others aren't used. The reply is
        // sent whether or not the link was opened.
        openResult(arguments.value(0).toString());
        bus.send(message.createReply());
    } else if (method == u"LaunchSearch") {
        QUrl link(linkScheme + "://search");
        QUrlQuery query;
        // Encoded beforehand, so that the text can't end the parameter: "bed & bath" becomes
        // "bed%20%26%20bath".
        query.addQueryItem("text", QUrl::toPercentEncoding(arguments.value(0).toStringList().join(u' ')));
        link.setQuery(query);
        open_(link);
        bus.send(message.createReply());
    } else {
        // Tells Qt that the call wasn't handled, so that it answers with an error.
        return false;
    }
    return true;
}
