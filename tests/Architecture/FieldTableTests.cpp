/*
 * Compares source text with source text, running none of the checked code. It first collects the
 * body of each matching fields() definition from the .cpp files, keyed by struct name. Then it
 * scans the headers for derived structs and request configs, and looks up their member names in
 * the table of the same name. Types without a table are passed over.
 */
#include "Architecture/RepositoryFiles.h"

static void forEachMatchInSources(const char *suffix, const char *pattern,
                                  const std::function<void(const QRegularExpressionMatch &)> &found)
{
    for (const char *root : {"/src/", "/Submodules/"}) {
        QDirIterator files(repository + root, {suffix}, QDir::Files, QDirIterator::Subdirectories);
        while (files.hasNext())
            forEachMatch(pattern, contentOf(files.next()), found);
    }
}

// A member that is missing in its struct's field table is neither parsed, sent, saved nor copied.
TEST(FieldTableTests, ListsEachMemberOfRequestsAndResponses)
{
    QHash<QString, QString> tables;
    // The lazy body ends at the first closing brace in column one, so a table is found only if its
    // definition keeps this layout.
    forEachMatchInSources("*.cpp", "(?ms)^const Fields &(\\w+)::fields\\(\\) const\\n\\{(.*?)^\\}",
                          [&](const auto &table) { tables[table.captured(1)] = table.captured(2); });
    // Its table says what downloaded layouts may read.
    tables.remove("RZUserProfile");

    int members = 0;
    const auto checkMembers = [&](const QString &type, const QString &body) {
        // Parentheses are not among the allowed characters, which keeps functions out. "    int
        // nights = 1;" gives "nights".
        constexpr auto declaration = "(?m)^    (?!return|using|static|friend|virtual|explicit)[\\w:<>, *]+? (\\w+)"
                                     "(?: = .*|\\{.*\\})?;";
        forEachMatch(declaration, body, [&](const auto &member) {
            ++members;
            // The word boundary keeps a listed "::cityName" from passing for a missing "city".
            EXPECT_TRUE(tables[type].contains(QRegularExpression("::" + member.captured(1) + "\\b")))
                << qPrintable(type) << "::fields() lacks " << qPrintable(member.captured(1));
        });
    };
    forEachMatchInSources("*.h", "(?ms)^(?:struct (\\w+)|class (\\w+RequestConfig)) :[^{]*\\{(.*?)^\\};",
                          [&](const auto &type) {
                              // Only one of the two name groups takes part in a match. The other
                              // is empty, so joining them gives the name.
                              if (const QString name = type.captured(1) + type.captured(2); tables.contains(name))
                                  checkMembers(name, type.captured(3));
                          });
    // Without this, a pattern that no longer fits the code style would find nothing and the test
    // would pass.
    EXPECT_GT(members, 500);
}
