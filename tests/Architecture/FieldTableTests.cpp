#include "Architecture/RepositoryFiles.h"

static void forEachSource(const QString &suffix, const std::function<void(const QString &content)> &found)
{
    for (const char *root : {"/src/", "/Submodules/"}) {
        QDirIterator files(repository + root, {"*" + suffix}, QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext())
            found(contentOf(files.next()));
    }
}

// What the member is called, without its type and initial value: "int" in `int count = 0;` is followed by the name.
static QStringList dataMembersIn(const QString &body)
{
    static const QRegularExpression member(
        "^    (?!return|using|static|friend|virtual|explicit)[\\w:<>, *]+? (\\w+)(?: = .*|\\{.*\\})?;",
        QRegularExpression::MultilineOption);
    QStringList names;
    for (auto match = member.globalMatch(body); match.hasNext();)
        names += match.next().captured(1);
    return names;
}

// A member that is missing in its struct's field table is neither parsed, sent, saved nor copied.
TEST(FieldTableTests, ListsEachMemberOfRequestsAndResponses)
{
    QHash<QString, QString> tables;
    forEachSource(".cpp", [&](const QString &content) {
        static const QRegularExpression definition("^const Fields &(\\w+)::fields\\(\\) const\\n\\{(.*?)^\\}",
                                                   QRegularExpression::MultilineOption
                                                       | QRegularExpression::DotMatchesEverythingOption);
        for (auto match = definition.globalMatch(content); match.hasNext();) {
            const auto table = match.next();
            tables[table.captured(1)] = table.captured(2);
        }
    });
    // Its table says what downloaded layouts may read.
    tables.remove("RZUserProfile");

    int members = 0;
    forEachSource(".h", [&](const QString &content) {
        static const QRegularExpression declaration("^(?:struct (\\w+)|class (\\w+RequestConfig)) :[^{]*\\{(.*?)^\\};",
                                                    QRegularExpression::MultilineOption
                                                        | QRegularExpression::DotMatchesEverythingOption);
        for (auto match = declaration.globalMatch(content); match.hasNext();) {
            const auto type = match.next();
            const QString name = type.captured(1) + type.captured(2);
            if (!tables.contains(name))
                continue;
            for (const QString &member : dataMembersIn(type.captured(3))) {
                ++members;
                EXPECT_TRUE(tables[name].contains(QRegularExpression("::" + member + "\\b")))
                    << qPrintable(name) << "::fields() lacks " << qPrintable(member);
            }
        }
    });
    EXPECT_GT(members, 500);
}
