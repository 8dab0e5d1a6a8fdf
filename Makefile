# The two commands of the README, and what developers use beside them.
.PHONY: run program test bench format check-format

run: program
	build/release/src/vellomark

program: build/release/build.ninja
	cmake --build build/release --target vellomark

test: build/test/build.ninja
	cmake --build build/test
	ctest --test-dir build/test --output-on-failure --no-tests=error --parallel $$(nproc)
	@awk '/^\[  PASSED  \]/ { n += $$4 } END { print n " passed, 0 failed" }' build/test/Testing/Temporary/LastTest.log

bench: build/release/build.ninja
	scripts/install-packages build test
	cmake --build build/release --target vellomark_bench
	QT_QPA_PLATFORM=offscreen build/release/bench/vellomark_bench

build/release/build.ninja: scripts/install-packages
	scripts/install-packages build
	cmake -S . -B build/release -G Ninja -DCMAKE_BUILD_TYPE=Release -DVELLOMARK_TESTS=OFF

build/test/build.ninja: scripts/install-packages
	scripts/install-packages build test
	cmake -S . -B build/test -G Ninja -DCMAKE_BUILD_TYPE=Debug -DVELLOMARK_TESTS=ON

format:
	scripts/install-packages format
	git ls-files -z --cached --others --exclude-standard '*.h' '*.cpp' | xargs -0 clang-format -i

check-format:
	scripts/install-packages format
	git ls-files -z '*.h' '*.cpp' | xargs -0 clang-format --dry-run --Werror
