/*
 * Collects experiment tags from the sources by pattern and expects each one in variants.txt. The
 * list is read first, since each tag is looked up as soon as it is found.
 */
#include "Architecture/RepositoryFiles.h"

// Otherwise a finished feature can stay invisible in ./run.
TEST(ExperimentTests, VariantsOfRunListAllExperiments)
{
    QSet<QString> listed;
    // Takes the name before the equals sign; (?m) lets ^ match at the start of each line.
    forEachMatch("(?m)^([\\w.-]+)=", contentOf(repository + "/tools/servers/Program/variants.txt"),
                 [&](const auto &match) { listed.insert(match.captured(1)); });

    QSet<QString> found;
    QDirIterator files(repository + "/src", {"*.h", "*.cpp"}, QDir::Files, QDirIterator::Subdirectories);
    while (files.hasNext()) {
        const QString path = files.next();
        // One tag, or one of two in a conditional expression.
        forEachMatch(R"re((?:[vV]ariant\w*|tagForDevice|isOn|InjectionOn\(|[eE]xperiment\w*)\s*[({=]\s*)re"
                     R"re((?:[^;"=]*\?\s*)?"([a-z0-9]+(?:_[a-z0-9]+)+)"(?:\s*[:,]\s*"([a-z0-9]+(?:_[a-z0-9]+)+)")?)re",
                     contentOf(path), [&](const auto &match) {
                         // Drops the whole match and keeps the one or two tags. The second may be
                         // empty, which the check below accepts.
                         for (const QString &tag : match.capturedTexts().sliced(1)) {
                             found.insert(tag);
                             // A tag a_b also counts as listed if only a_b_ipad or a_b_iphone is
                             // there.
                             EXPECT_TRUE(tag.isEmpty() || listed.contains(tag) || listed.contains(tag + "_ipad")
                                         || listed.contains(tag + "_iphone"))
                                 << qPrintable(path) << ": " << qPrintable(tag) << " isn't in variants.txt";
                         }
                     });
    }
    // Counts distinct tags and fails if the pattern no longer finds the code's usual spellings.
    EXPECT_GT(found.size(), 250);
}
