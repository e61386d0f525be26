#!/bin/bash
# Renders a score of content/music: render-tune.sh SCORE.abc OUT.ogg (or OUT.mp3, which plays once and has a close of its own)
# An .ogg plays its part I once and loops the rest between the tags LOOPSTART and LOOPLENGTH.
set -eu
export LC_ALL=C                               # numbers have a point in every country
score=$1 out=$2
font=/usr/share/sounds/sf3/MuseScore_General_Lite.sf3
[ -r "$font" ] || { echo "no sound font $font: install musescore-general-soundfont-small" >&2; exit 1; }
loudness=-22 peak=-8                          # LUFS, dB
t=$(mktemp -d); trap 'rm -rf "$t"' EXIT

midi() { # PARTS OUT: the score with these parts; prints its length in sixteenths (abc2midi ends every track 25 ticks late)
  sed "0,/^P:.*/s//P:$1/" "$score" >"$2.abc"
  abc2midi "$2.abc" -silent -o "$2.mid" >"$2.log" || true
  if grep -m 1 -E "Error|long not" "$2.log" >"$t/error"; then
    sed -E "s|^(Error\|Warning) in line-char ([0-9]+)-[0-9]+ |$score:\2|" "$t/error" >&2
    exit 1
  fi
  mftext "$2.mid" | awk -F'[=,]' '/end of track/ && $2+0>m {m=$2+0} END {print int((m-25)/120+.5)}'
}
order=$(sed -n '/^P:/{s///;p;q}' "$score") loop=${order#I}
whole=$(midi "$order" "$t/order")
round=$(midi "$loop" "$t/loop")
midi "$order${loop:0:1}" "$t/all" >"$t/length"        # once more the loop's first part: it carries the tail of the loop's end
beat=$(mftext "$t/all.mid" | sed -n '/per-MIDI-quarter-note=/{s/.*=//;p;q}')

fluidsynth -f /dev/null -q -ni -r 44100 -g 0.5 -O float -T wav -F "$t/raw.wav" -o synth.dynamic-sample-loading=1 \
  -o synth.reverb.room-size=0.6 -o synth.reverb.damp=0.3 -o synth.reverb.width=0.9 -o synth.reverb.level=0.7 \
  "$font" "$t/all.mid" >/dev/null 2>&1
tone="highpass=f=32,equalizer=f=280:t=o:w=1.2:g=-2,equalizer=f=3200:t=o:w=1.6:g=2,highshelf=f=9000:g=3,acompressor=threshold=0.12:ratio=2.2:attack=25:release=220:knee=6"
measured=$(ffmpeg -nostats -i "$t/raw.wav" -af "$tone,ebur128" -f null - 2>&1 | awk '/^ +I:/ {v=$2} END {print v}')
gain=$(awk "BEGIN {print $loudness - ($measured)}")
ffmpeg -v error -i "$t/raw.wav" -c:a pcm_f32le \
  -af "$tone,volume=${gain}dB,aresample=88200,alimiter=limit=${peak}dB:attack=4:release=80:level=0,aresample=44100" "$t/full.wav"

read -r start length <<<"$(awk "BEGIN {s = $beat / 4e6 * 44100; print int(($whole - $round) * s + .5), int($round * s + .5)}")"
if [[ $out == *.mp3 ]]; then
  end=$((start + length)) fade=33075
  ffmpeg -v error -y -i "$t/full.wav" -af "atrim=end_sample=$end,afade=t=out:ss=$((end - fade)):ns=$fade" -c:a libmp3lame -q:a 4 "$out"
else
  # The loop runs from 2 s after its start to 2 s into its second round, where the file fades into the first: the jump back is not heard.
  from=$((start + 88200)) end=$((start + 88200 + length)) fade=2205
  ffmpeg -v error -y -i "$t/full.wav" -filter_complex "[0]asplit[a][b];[a]atrim=end_sample=$end[a];
    [b]atrim=start_sample=$((from - fade)):end_sample=$from,asetpts=PTS-STARTPTS[b];[a][b]acrossfade=ns=$fade:c1=tri:c2=tri" \
    -c:a libvorbis -q:a 4 -fflags +bitexact -metadata LOOPSTART=$from -metadata LOOPLENGTH=$length "$out"
fi
