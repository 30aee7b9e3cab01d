#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Reserving/Refusals.h"
#include "servers/Servers/StandInServers.h"
#include "servers/Servers/Variants.h"

#include "Platform/Foundation/Clock.h"

#include <QCommandLineParser>
#include <QDir>
#include <QGuiApplication>
#include <QJsonDocument>

#include <cstdio>

#include <sys/file.h>
#include <unistd.h>

namespace {

int fail(const QString &message)
{
    std::fprintf(stderr, "%s\n", qPrintable(message));
    return 1;
}

QString signInHint(World &world)
{
    const auto email = [accounts = Accounts(world)](qint64 id) { return accounts.find(id).value().email(); };
    return QStringLiteral("Sign in as %1, %2 or %3 with the password %4")
        .arg(email(DemoAccount::Plain), email(DemoAccount::Member), email(DemoAccount::Business), demoPassword());
}

} // namespace

int main(int argc, char **argv)
{
    // Remembered at the start, because the timer at the end detects the parent's exit by comparing
    // against this id.
    const pid_t starter = getppid();
    // Must precede the QGuiApplication, which picks its platform plugin while it is constructed.
    qputenv("QT_QPA_PLATFORM", "offscreen"); // only renders images
    QGuiApplication application(argc, argv);
    application.setApplicationName(QStringLiteral("resvana-servers"));

    QCommandLineParser arguments;
    arguments.setApplicationDescription(QStringLiteral(
        "Runs stand-ins for the application's servers. Prints their URLs as one line of JSON, then some hints, and "
        "exits when its parent process does."));
    arguments.addHelpOption();
    arguments.addOptions({
        {"seed", "Seed for the generated data.", "number", "1"},
        {"certificates", "Folder of the local certificate authority.", "folder"},
        {"client", "Client credentials; generated if omitted.", "identifier:secret"},
        {"database", "File that stores the world.", "file", StandInServers::userFolder() + "/world.sqlite"},
        {"reset", "Starts with a fresh world."},
        {"variant", "Assigns an experiment variant. Can be repeated.", "tag=number"},
        {"base-variants", "Assigns variant 0 to all experiments, except those given with --variant."},
    });
    arguments.process(application);

    QMap<QString, int> variants;
    // With --base-variants the chosenVariants() are left out, so only the --variant values reach
    // the parser.
    const QStringList chosen = arguments.isSet("base-variants") ? QStringList() : chosenVariants();
    if (const QString error = parseVariants(chosen + arguments.values("variant"), variants); !error.isEmpty())
        return fail(error);

    const QString database = arguments.value("database");
    QDir().mkpath(QFileInfo(database).path());
    // Several processes may share the world, but deleting it would lose what the others write afterwards.
    QFile lock(database + ".lock");
    if (!lock.open(QIODevice::WriteOnly))
        return fail(QStringLiteral("Can't open %1: %2").arg(lock.fileName(), lock.errorString()));
    if (arguments.isSet("reset")) {
        // Each running instance holds a shared lock, so an exclusive one is granted only when no
        // other is left. LOCK_NB makes the call fail at once instead of waiting for them to exit.
        if (flock(lock.handle(), LOCK_EX | LOCK_NB) != 0)
            return fail(QStringLiteral("Close the running application before using --reset."));
        // SQLite keeps its write-ahead log and shared memory in these companion files; a leftover
        // log must not meet a new database.
        for (const char *suffix : {"", "-wal", "-shm"})
            QFile::remove(database + suffix);
    }
    // Turns the exclusive lock of a reset into a shared one, or waits here while another process
    // resets. It is held as long as the lock object lives, which is until main returns.
    flock(lock.handle(), LOCK_SH);

    // Only the first colon separates: "app:a:b" gives the identifier "app" and the secret "a:b".
    // Without the option both parts are empty.
    const QString client = arguments.value("client");
    StandInServers servers({.seed = arguments.value("seed").toULongLong(),
                            .certificates = arguments.value("certificates"),
                            .clientIdentifier = client.section(u':', 0, 0),
                            .clientSecret = client.section(u':', 1),
                            .database = database});
    if (!servers.error().isEmpty())
        return fail(servers.error());
    servers.world().experiments = variants;
    servers.runControl("answerAutomatically", {{"seconds", 4}});
    const QVariantMap description = servers.description();
    std::puts(QJsonDocument::fromVariant(description).toJson(QJsonDocument::Compact).constData());
    std::puts(qPrintable(signInHint(servers.world())));
    std::puts(qPrintable(testCardHints().join(u'\n')));
    std::printf("Commands for the servers, with a POST to %s: see tools/servers/README.md\n",
                qPrintable(description["control"].toString()));
    // Output to a pipe is buffered in full, so without this the parent could wait for the JSON
    // line while the event loop runs.
    std::fflush(stdout);

    // The system gives an orphaned process a new parent, so a changed id means the starter has
    // ended.
    const Subscription watch = Clock::every(0.5, [&] {
        if (getppid() != starter)
            application.quit();
    });
    return application.exec();
}
